import { ProductCardV2AddToBagButton } from './ProductCardV2AddToBagButton';
import { ProductCardV2AddToBagContainer } from './ProductCardV2AddToBagContainer';
import { ProductCardV2AddToBagIcon } from './ProductCardV2AddToBagIcon';
import { ProductCardV2AllergenNotice } from './ProductCardV2AllergenNotice';
import { ProductCardV2ButtonsContainer } from './ProductCardV2ButtonsContainer';
import { ProductCardV2Container } from './ProductCardV2Container';
import { ProductCardV2Description } from './ProductCardV2Description';
import { ProductCardV2FavoriteToggle } from './ProductCardV2FavoriteToggle';
import { ProductCardV2Footer } from './ProductCardV2Footer';
import { ProductCardV2Heading } from './ProductCardV2Heading';
import { ProductCardV2HoverImage } from './ProductCardV2HoverImage';
import { ProductCardV2Image } from './ProductCardV2Image';
import { ProductCardV2Label } from './ProductCardV2Label';
import { ProductCardV2LabelContainer } from './ProductCardV2LabelContainer';
import { ProductCardV2Notice } from './ProductCardV2Notice';
import { ProductCardV2NutritionData } from './ProductCardV2NutritionData';
import { ProductCardV2ProductDetail } from './ProductCardV2ProductDetail';
import { ProductCardV2ProductDetailsContainer } from './ProductCardV2ProductDetailsContainer';
import { ProductCardV2Tag } from './ProductCardV2Tag';
import { ProductCardV2UnavailableLabel } from './ProductCardV2UnavailableLabel';

/** The parts of a dish's card: a screen stacks those that it needs inside the `Container`. */
export const ProductCardV2 = {
  AddToBagButton: ProductCardV2AddToBagButton,
  AddToBagIcon: ProductCardV2AddToBagIcon,
  AddToBagContainer: ProductCardV2AddToBagContainer,
  AllergenNotice: ProductCardV2AllergenNotice,
  ButtonsContainer: ProductCardV2ButtonsContainer,
  Container: ProductCardV2Container,
  Description: ProductCardV2Description,
  FavoriteToggle: ProductCardV2FavoriteToggle,
  Footer: ProductCardV2Footer,
  Heading: ProductCardV2Heading,
  Image: ProductCardV2Image,
  HoverImage: ProductCardV2HoverImage,
  Label: ProductCardV2Label,
  LabelContainer: ProductCardV2LabelContainer,
  Notice: ProductCardV2Notice,
  NutritionData: ProductCardV2NutritionData,
  ProductDetail: ProductCardV2ProductDetail,
  ProductDetailsContainer: ProductCardV2ProductDetailsContainer,
  Tag: ProductCardV2Tag,
  UnavailableLabel: ProductCardV2UnavailableLabel,
};
