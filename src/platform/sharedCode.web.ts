type Load = (file: string) => Promise<unknown>;

const bundler = globalThis as { __loadBundleAsync?: Load };
const load = bundler.__loadBundleAsync;
const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

// metro.config.js keeps the code that several screens share out of the initial bundle. It has to load before a screen's own
// code: a module that is first required without its dependencies stays broken.
if (load && shared) bundler.__loadBundleAsync = (file) => load(shared).then(() => load(file));
