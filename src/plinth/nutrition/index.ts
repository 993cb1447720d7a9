export { NutritionCalculator } from './NutritionCalculator';
