export { EMPTY_EMAIL_MESSAGE, type EmailCheckCache, type EmailState, useEmailAddress } from './emailAddress';
export { emailFreeGuide } from './guide';
