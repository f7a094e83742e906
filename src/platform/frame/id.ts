/** The element that holds the app in a browser. What is drawn beside React's tree (alerts) goes in here too. */
export const FRAME_ID = 'quorvel-frame';
