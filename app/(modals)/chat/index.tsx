export { ChatScreen as default } from '@/features/support-chat/ChatScreen';
