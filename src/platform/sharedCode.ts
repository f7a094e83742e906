/** On phones all code is part of one bundle. */
export {};
