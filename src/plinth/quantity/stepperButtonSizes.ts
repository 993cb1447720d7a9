/** Of a round button: its diameter, and the icon in it. */
export const stepperButtonSizes = {
  xs: { diameter: 30, icon: 24 },
  sm: { diameter: 40, icon: 24 },
  md: { diameter: 54, icon: 30 },
  lg: { diameter: 64, icon: 30 },
} as const;
