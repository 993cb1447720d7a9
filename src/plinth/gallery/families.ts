import type { ComponentType } from 'react';

type FamilyPage = { title: string; default: ComponentType };

const context = require.context('..', true, /\.gallery\.tsx$/);

/** Each family of components shows itself in a file of its own. */
export const families = context.keys().map((path) => context<FamilyPage>(path));
