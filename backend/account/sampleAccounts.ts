import { DEMO_ID } from './demo';
import { daysAgo, type SampleAccount } from './sampleAccount';

/**
 * The sample people by username. Each signs in with it, or as <username>@example.com, and has a line in backend/README.md.
 * Add new ones at the end. One person may cover several test cases, such as a missing photo and an unverified address.
 */
// biome-ignore format: a table, one person to a line
export const sampleAccounts: Record<string, SampleAccount> = {
  maya: { name: 'Maya Ferrand', gender: 'female', birthday: '1991-05-14', photo: 'media/images/people/maya-f_f.jpg', tags: ['places', 'hscore'], profile: 'member', attributes: { workout_equipment: 'dumbbells' }, coach: 'ines', friends: ['theo', 'amara', 'jonas', 'lina'], services: ['apple:full', 'spotify', 'rescuetime', 'lastfm', 'strava', 'runkeeper', 'withings'], days: 420, lives: [0, 0], active: 1, eventful: true, user: { email: 'sample@example.com', cover: { source: 'media/images/backgrounds/4.jpg' } } },
  noah: { name: 'Noah Winter', gender: 'male', photo: false, days: 0, joined: 1, user: { email: 'new@example.com' } },
  // The app's own list of coaches contains Ines by this id.
  ines: { name: 'Ines Halvorsen', gender: 'female', birthday: '1984-02-21', tags: ['coach', 'nutritionist', 'places'], profile: 'coach', friends: ['lina'], photo: 'media/images/team/ines-a_f.jpg', lives: [1, 2], active: 0.9, user: { id: '6513270e-269e-4d37-b2a7-4de452e6b438' } },

  // Maya's friends, and two people who have sent her a friend request.
  theo: { name: 'Theo Marchetti', gender: 'male', birthday: '1989-11-08', tags: ['places'], coach: 'ines', attributes: { x_lastopen: daysAgo(0.5) }, lives: [2, 1], active: 1.1 },
  amara: { name: 'Amara Okonjo', gender: 'female', birthday: '1993-07-30', tags: ['places'], coach: 'ines', attributes: { x_lastopen: daysAgo(0.9) }, lives: [3, 0], active: 0.7 },
  jonas: { name: 'Jonas Weber', gender: 'male', birthday: '1978-03-17', coach: 'ines', attributes: { x_lastopen: daysAgo(1.4) }, lives: [4, 2], active: 0.5 },
  lina: { name: 'Lina Sato', gender: 'female', birthday: '1996-12-05', attributes: { x_lastopen: daysAgo(1.9) }, zone: 3, lives: [5, 1], active: 0.85 },
  ruben: { name: 'Ruben Castell', gender: 'male', birthday: '1990-06-11', asks: ['maya'], lives: [1, 0], active: 0.6 },
  hana: { name: 'Hana Brooks', gender: 'female', birthday: '1987-01-25', asks: ['maya'], lives: [3, 2], active: 0.95 },

  // Strangers on the public step board.
  elif: { name: 'Elif Aydin', gender: 'female', birthday: '1975-04-10', public: true, lives: [0, 0], active: 0.45 },
  mateo: { name: 'Mateo Rojas', gender: 'male', birthday: '1977-04-11', public: true, lives: [1, 1], active: 1.01 },
  sofie: { name: 'Sofie Lund', gender: 'female', birthday: '1979-04-12', public: true, lives: [2, 2], active: 0.77 },
  daniel: { name: 'Daniel Achterberg', gender: 'male', birthday: '1981-04-13', public: true, lives: [3, 0], active: 0.53 },
  keiko: { name: 'Keiko Tanabe', gender: 'female', birthday: '1983-04-14', public: true, lives: [4, 1], active: 1.09 },
  owen: { name: 'Owen Pryce', gender: 'male', birthday: '1985-04-15', public: true, lives: [5, 2], active: 0.85 },
  zara: { name: 'Zara Haddad', gender: 'female', birthday: '1987-04-16', public: true, lives: [0, 0], active: 0.61 },
  luca: { name: 'Luca Bianco', gender: 'male', birthday: '1989-04-17', public: true, lives: [1, 1], active: 1.17 },
  nadia: { name: 'Nadia Petrova', gender: 'female', birthday: '1991-04-18', public: true, lives: [2, 2], active: 0.93 },
  samuel: { name: 'Samuel Adeyemi', gender: 'male', birthday: '1993-04-19', public: true, lives: [3, 0], active: 0.69 },

  // People for testing particular states of an account.
  greta: { name: 'Greta Lindqvist', gender: 'female', birthday: '1988-09-02', tags: ['places', 'hscore'], profile: 'member', units: 'metric', services: ['apple:full', 'facebook'], eventful: true },
  caleb: { name: 'Caleb Norwood', gender: 'male', birthday: '1982-10-19', tags: ['coach'], profile: 'coach' },
  nuria: { name: 'Nuria Soler', gender: 'female', birthday: '1986-03-08', tags: ['nutritionist'] },
  adam: { name: 'Adam Keller', gender: 'male', birthday: '1980-08-27', tags: ['admin', 'logging', 'places'] },
  uma: { name: 'Uma Raman', gender: 'female', verified: false, photo: false, goal: 'mind', invalid: ['fitbit', 'google'], days: 30 },
  pavel: { name: 'Pavel Novak', gender: 'male', birthday: '1992-02-09', tracks: ['steps'], days: 60 },
  wanda: { name: 'Wanda Okafor', gender: 'female', birthday: '1979-07-22', tags: ['hscore'], tracks: ['steps'], days: 60 },
  felix: { name: 'Felix Amari', gender: 'male', birthday: '1985-10-03', tags: ['hscore'], tracks: ['steps', 'workouts', 'meditations', 'moods', 'hrv', 'restingBpm'], attributes: { tw: 'off' }, days: 60 },
  ivy: { name: 'Ivy Laurent', gender: 'female', birthday: '2002-01-15', tags: ['hscore'], ill: true, attributes: { tl: 'yes' }, active: 1, days: 60 },
  sven: { name: 'Sven Aldous', gender: 'male', birthday: '1990-03-29', tags: ['places'], goal: 'stronger', attributes: { workout_equipment: 'gym', workout_link: '/exercise/plans/sven/?embedded=true&in_app=true', yesterday_report: daysAgo(5) }, friends: ['yuki', 'bea', 'omar', 'elif', 'mateo', 'sofie', 'daniel', 'keiko', 'owen', 'zara', 'luca', 'nadia', 'samuel'], active: 1.1, days: 90 },
  yuki: { name: 'Yuki Morita', gender: 'female', birthday: '1994-08-12', goal: 'mind', zone: 9, days: 60 },
  bea: { name: 'Bea Quintero', gender: 'female', goal: 'healthy', days: 30 },
  omar: { name: 'Omar Farouk', gender: 'male', birthday: '1983-01-20', goal: 'healthy', verified: false, days: 30 },
  tomas: { name: 'Tomas Berg', gender: 'male', birthday: '1981-12-14', tags: ['places'], fasting: true, attributes: { tw: 'off' }, days: 60 },
  tara: { name: 'Tara Whitfield', gender: 'female', birthday: '1989-05-27', tags: ['places', 'hscore'], profile: 'member', attributes: { tw: 'on', tl: 'yes' }, days: 60 },

  // Marcus is a coach with clients, like Ines. Most people below him are members at different stages of their coaching.
  marcus: { name: 'Marcus Oyelaran', gender: 'male', birthday: '1981-06-04', tags: ['coach'], profile: 'coach', photo: 'media/images/team/marcus-oyelaran_m.jpg', attributes: { intro: 'I get people strong enough for the life they want, in two hours a week.', personal: 'Former rower, poor guitarist, father of twins.', city: 'Portland, Oregon', workout: 'Deadlifts, then a slow ride home.', specialty: 'Strength and body composition.', fitness: 'I trained twice a day for ten years, and got fitter once I stopped.', change: 'Thirty grams of protein at breakfast. The afternoon slump went with it.', advice: 'Write down what you lift, and add a little each week.', bio: 'Strength coach with a degree in exercise physiology.', photo1: 'media/images/backgrounds/4.jpg' }, days: 60, user: { id: 'd23f0824-128b-4f33-8c5c-7fd0a6a3a450' } },
  aiden: { name: 'Aiden Cole', gender: 'male', birthday: '1995-04-02', profile: 'member', coach: 'a1c0ac40-0000-4000-8000-00000000a1c0', days: 30 },
  hugo: { name: 'Hugo Lambert', gender: 'male', birthday: '1987-09-15', coach: 'marcus', attributes: { xw_coach: 'Accountability' }, days: 3 },
  rhea: { name: 'Rhea Kapoor', gender: 'female', birthday: '1990-02-17', tags: ['hscore'], coach: 'marcus', attributes: { current_chapter: '1' }, days: 60 },
  ulla: { name: 'Ulla Brandt', gender: 'female', birthday: '1976-11-21', tags: ['hscore'], photo: false, coach: 'ines', attributes: { current_chapter: '1', data_review_by: '6513270e-269e-4d37-b2a7-4de452e6b438', tip1: 'Get outside before ten.', tip2: 'Add a vegetable to lunch.', tip3: 'Stop eating three hours before bed.', x_unread: '1', x_lastopen: daysAgo(3) }, days: 60 },
  otto: { name: 'Otto Reinholt', gender: 'male', birthday: '1969-05-30', tags: ['hscore'], coach: 'ines', attributes: { current_chapter: '1', data_review_status: ['requested', 104], data_review_by: ['6513270e-269e-4d37-b2a7-4de452e6b438', 100], data_review_opened: [daysAgo(99), 99], idle: 'true', x_unread: '3', x_lastopen: daysAgo(40) }, days: 120 },
  nico: { name: 'Nico Ferraro', gender: 'male', birthday: '1998-03-12', coach: '8e81973e-0bec-47b0-b898-d190f9ebdacc', days: 10 },
  vera: { name: 'Vera Lindholm', gender: 'female', birthday: '1985-08-16', tags: ['places', 'hscore'], services: ['apple:full', 'rescuetime', 'oura'], days: 3650 },
  kaito: { name: 'Kaito Brennan-Ishikawa', gender: 'male', birthday: '1992-10-06', coach: 'ines', zone: 9, attributes: { x_lastopen: daysAgo(2) }, days: 30 },

  // Quinn receives no e-mails, and therefore can't use the feedback form. Edith signed up early enough for the app icons of
  // the first members.
  quinn: { name: 'Quinn Harper', gender: 'other', birthday: '1997-10-09', days: 30, user: { send_email: false } },
  edith: { name: 'Edith Castellan', gender: 'female', birthday: '1980-04-23', tags: ['places'], services: ['strava', 'oura', 'withings'], friends: ['pavel'], active: 1.2, eventful: true, user: { created_time: '2015-02-11T09:00:00Z', theme: { slug: 'satellite' } } },
  kira: { name: 'Kira Belmont', gender: 'female', birthday: '1997-06-09', coach: 'ines', attributes: { x_start: (life) => life.dayAt(life.now() - 2 * 86_400_000) }, days: 2 },
  bruno: { name: 'Bruno Salgado', gender: 'male', birthday: '1984-10-27', coach: 'ines', attributes: { food_tracking_strategy: 'batch', food_notes: 'Eats out on most days. Count the bread and the oil that come with it.' }, days: 60 },

  // The user of the app's demo.
  demo: { name: 'Sam Rivers', gender: 'male', birthday: '1989-03-11', tags: ['places', 'hscore'], goal: 'healthy', services: ['apple:full', 'spotify', 'rescuetime'], lives: [2, 0], active: 1, user: { id: DEMO_ID } },

  // Paloma has many friend requests, and has won competitions against her friends Tiago, Celia and Idris. Willa is a
  // colleague of Maya's in another time zone.
  paloma: { name: 'Paloma Ortiz', gender: 'female', birthday: '1992-03-19', friends: ['tiago', 'celia', 'idris'], askedBy: ['elif', 'mateo', 'sofie', 'daniel', 'keiko', 'owen', 'zara', 'luca', 'nadia'], active: 1.15, days: 60 },
  tiago: { name: 'Tiago Tavares', gender: 'male', birthday: '1984-07-07', public: true, tracks: ['steps'], active: 0.5, days: 60 },
  celia: { name: 'Celia Marsh', gender: 'female', birthday: '1997-10-23', public: true, tracks: ['steps'], active: 0.65, days: 60 },
  idris: { name: 'Idris Bello', gender: 'male', birthday: '1990-12-02', public: true, tracks: ['steps'], active: 0.4, days: 60 },
  willa: { name: 'Willa Calloway', gender: 'female', birthday: '1995-06-16', public: true, zone: -2, services: ['apple:full', 'strava', 'spotify'], days: 60 },
  dario: { name: 'Dario Fontana', gender: 'male', birthday: '1986-02-28', askedBy: ['maya'], services: ['apple:full', 'strava', 'spotify', 'oura'], days: 30, user: { visibility: 'private' } },
};
