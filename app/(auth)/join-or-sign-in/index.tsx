export { JoinOrSignInScreen as default } from '@/features/sign-in/JoinOrSignInScreen';
