import Constants, { ExecutionEnvironment } from 'expo-constants';

/** Whether the app runs inside the platform's development client instead of as its own installed app. */
export function checkIfInDevelopmentClient(): boolean {
  return Constants.executionEnvironment === ExecutionEnvironment.StoreClient;
}
