type Load = (file: string) => Promise<unknown>;

const bundler = globalThis as { __loadBundleAsync?: Load };
const load = bundler.__loadBundleAsync;
const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

// metro.config.js moves the code that several screens share out of the initial bundle. This loads it before the code of any
// screen. A module that is first required without its dependencies would stay broken.
if (load && shared) bundler.__loadBundleAsync = (file) => load(shared).then(() => load(file));
