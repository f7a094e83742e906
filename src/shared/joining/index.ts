export {
  EMPTY_EMAIL_MESSAGE,
  type EmailCheckCache,
  type EmailState,
  useEmailAddress,
  withStraightApostrophes,
} from './emailAddress';
export { emailFreeGuide } from './guide';
