import type { FormFile } from './types';

/** Picked files and photos have a "blob:" or "data:" address, which `fetch` reads without a network. */
export async function contentOf({ file, filename, type }: FormFile): Promise<Blob> {
  const source = await fetch(file);
  return new File([await source.blob()], filename, { type });
}
