/**
 * Does nothing, because on phones all code is part of one bundle. In browsers, `sharedCode.web.ts` takes its place, and
 * loads the code that several screens share.
 */
export {};
