/** The steps of an address that lead to a file: `./(tabs)/[slug]/menu/index.tsx` has two, the first being any text. */
const getSteps = (file: string) =>
  file
    .replace(/^\.\/|(\/?index)?\.tsx$/g, '')
    .split('/')
    .filter((step) => step && !step.startsWith('('));

const countParameters = (file: string) => getSteps(file).filter((step) => step.startsWith('[')).length;

/** The file of the screen at an address. A file with the exact name takes precedence over one that accepts any text. */
export function findScreenFile(files: readonly string[], pathname: string): string | undefined {
  const address = pathname.split('/').filter(Boolean);
  return files
    .filter((file) => {
      const steps = getSteps(file);
      return steps.length === address.length && steps.every((step, at) => step.startsWith('[') || step === address[at]);
    })
    .sort((one, other) => countParameters(one) - countParameters(other))[0];
}
