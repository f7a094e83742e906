/** Only browsers need this module: on phones all code is part of one bundle. */
export {};
