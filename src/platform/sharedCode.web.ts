type Load = (file: string) => Promise<unknown>;

const bundler = globalThis as { __loadBundleAsync?: Load };
const load = bundler.__loadBundleAsync;
const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

// metro.config.js keeps the code that several screens share out of the start. It has to be there before theirs:
// a screen that is found without what it needs stays broken.
if (load && shared) bundler.__loadBundleAsync = (file) => load(shared).then(() => load(file));
