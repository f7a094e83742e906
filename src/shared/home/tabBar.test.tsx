/*
 * Renders the whole tab bar with different props and checks the text over the health icon and
 * which buttons are there.
 */
import { render, screen } from '@testing-library/react-native';
import { HomeTabBar, type HomeTabBarProps } from '.';

/**
 * The given props come last, so a row can override any of these defaults.
 */
const draw = (props: Partial<HomeTabBarProps>) =>
  render(<HomeTabBar selected="academy" tabSwitch={() => {}} trainingWheels {...props} />);
const warning = { type: 'warning' };

// Scores are capped at 99, and those below 60 become "!". The retail demo ignores both the alert
// and the real score, and shows 84.
test.each([
  [{ healthScore: 72 }, '72'],
  [{ healthScore: 104 }, '99'],
  [{ healthScore: 59 }, '!'],
  [{ healthScore: 0 }, '!'],
  [{ healthScore: 72, alert: warning }, '!'],
  [{ healthScore: 72, showHealthScore: false }, '?'],
  [{ healthScore: 72, alert: warning, isRetailDemo: true }, '84'],
])('with %j the health button says %s', (props, text) => {
  draw({ showHealthScore: true, ...props });
  expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  [{}, ['Life', 'Reports', 'Health', 'Food', 'Coach']],
  [{ foodOff: true, hideScore: true }, ['Life', 'Reports', 'Coach']],
  [{ hideCoach: true }, ['Life', 'Reports', 'Health', 'Food']],
  [{ hideCoach: true, unreadChats: 2, xBubble: 2 }, ['Life', 'Reports', 'Health', 'Food', 'Coach, 2 new']],
])('with %j it has the buttons %j', (props, names) => {
  draw(props);
  // Compares the spoken labels. `showHealthScore` isn't set here, so the score is "?", which has
  // no digit and leaves plain "Health".
  expect(screen.getAllByRole('tab').map((tab) => tab.props.accessibilityLabel)).toEqual(names);
});
