// A phone has all files from the start.
export {};
