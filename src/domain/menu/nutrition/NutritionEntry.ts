export interface NutritionEntry {
  /** What is measured, such as "Total Fat". */
  label: string;
  /** The same for where there is little room, if it has such a name. */
  labelShort?: string;
  /** With its unit. */
  value: string | number;
}
