import type { FormFile } from './types';

/** Picked files and photos have addresses of the page's own, "blob:" or "data:". */
export async function contentOf({ file, filename, type }: FormFile): Promise<Blob> {
  const source = await fetch(file);
  return new File([await source.blob()], filename, { type });
}
