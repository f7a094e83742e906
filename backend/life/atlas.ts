/*
 * Builds a fixed set of fictional and real-looking places, grouped into towns, from which the
 * journeys and the list of venues are put together. Everything is created once when the module
 * loads, in dependency order: categories first, then a place builder for each city, then the
 * towns, and last the lists that combine them. The results are shared objects, and later steps
 * compare them by identity, so a place used in two spots has to be the same object and not an
 * equal copy.
 */
import type { City, Place, VenueCategory } from './types';

/**
 * Completes the short forms in the table below. The id is the common prefix followed by the eight
 * characters passed in, so '03941735' gives '4bf58dd8d48988d103941735'. The icon 'building/home'
 * becomes 'img/categories_v2/building/home_', a relative path that ends in "_" and has no file
 * extension, so it is not yet the name of an image.
 */
const category = (id: string, name: string, short: string, plural: string, icon: string): VenueCategory => ({
  id: `4bf58dd8d48988d1${id}`,
  name,
  short,
  plural,
  icon: `img/categories_v2/${icon}_`,
});

/**
 * Places of the same kind share one of these objects, so changing a field at run time would change
 * it for all of them. The keys serve only to choose a category here and do not end up in a place.
 * The ids differ in more than their first two characters ('c4941735', 'e0931735', '18951735'), so
 * the whole suffix has to be given.
 */
const categories = {
  home: category('03941735', 'Home', 'Home', 'Homes', 'building/home'),
  office: category('24941735', 'Office', 'Office', 'Offices', 'building/default'),
  gym: category('76941735', 'Gym', 'Gym / Fitness', 'Gyms', 'building/gym'),
  yoga: category('02941735', 'Yoga Studio', 'Yoga Studio', 'Yoga Studios', 'building/gym_yogastudio'),
  restaurant: category('c4941735', 'Restaurant', 'Restaurant', 'Restaurants', 'food/default'),
  coffee: category('e0931735', 'Coffee Shop', 'Coffee Shop', 'Coffee Shops', 'food/coffeeshop'),
  bakery: category('6a941735', 'Bakery', 'Bakery', 'Bakeries', 'food/bakery'),
  salad: category('bd941735', 'Salad Place', 'Salad', 'Salad Places', 'food/salad'),
  sushi: category('d2941735', 'Sushi Restaurant', 'Sushi', 'Sushi Restaurants', 'food/sushi'),
  italian: category('10941735', 'Italian Restaurant', 'Italian', 'Italian Restaurants', 'food/italian'),
  bar: category('16941735', 'Bar', 'Bar', 'Bars', 'nightlife/pub'),
  grocery: category('18951735', 'Grocery Store', 'Grocery Store', 'Grocery Stores', 'shops/food_grocery'),
  books: category('14951735', 'Bookstore', 'Bookstore', 'Bookstores', 'shops/bookstore'),
  park: category('63941735', 'Park', 'Park', 'Parks', 'parks_outdoors/park'),
  beach: category('e2941735', 'Beach', 'Beach', 'Beaches', 'parks_outdoors/beach'),
  view: category('65941735', 'Scenic Lookout', 'Scenic Lookout', 'Scenic Lookouts', 'parks_outdoors/sceniclookout'),
  museum: category('81941735', 'Museum', 'Museum', 'Museums', 'arts_entertainment/museum'),
  theater: category('37941735', 'Theater', 'Theater', 'Theaters', 'arts_entertainment/performingarts_theater'),
  hotel: category('fa931735', 'Hotel', 'Hotel', 'Hotels', 'travel/hotel'),
  airport: category('ed931735', 'Airport', 'Airport', 'Airports', 'travel/airport'),
};

/**
 * Derived from the table, so a new category can be used at once, and a misspelled kind does not
 * compile.
 */
type Kind = keyof typeof categories;

/**
 * A town is a set of places to choose from and not a city: `homeTown` mixes Boston and Cambridge.
 * The lists of the towns below have at least one entry each, but the type does not enforce this.
 */
export interface Town {
  /** If a town has no airport, people travel to and from it by train. */
  airport?: Place;
  /** Where visitors sleep. */
  lodging: Place;
  /**
   * The list a place is in decides its role, not its category: lunch places include bakeries and a
   * salad place, and a bar can be a dinner place.
   */
  lunch: Place[];
  coffee: Place[];
  dinner: Place[];
  sights: Place[];
}

/**
 * Takes the city first, so that the places of a city share one `City` object. The key comes from
 * the name alone: each run of characters other than a to z becomes one hyphen, after lowercasing.
 * "Field & Fork" gives "field-fork", and "Café Douro" gives "caf-douro", because accented letters
 * are replaced too. Neither city nor address is part of it, so two places with the same name get
 * the same key, as all the homes do ("home"). Latitude comes before longitude; both are plain
 * numbers, so the compiler does not notice a swap.
 */
const placeIn =
  (city: City) =>
  (kind: Kind, name: string, lat: number, lon: number, address: string): Place => ({
    key: name.toLowerCase().replace(/[^a-z]+/g, '-'),
    name,
    address,
    city,
    category: categories[kind],
    lat,
    lon,
  });

const cambridge = placeIn({ name: 'Cambridge', state: 'MA', country: 'United States', countryCode: 'US' });
const boston = placeIn({ name: 'Boston', state: 'MA', country: 'United States', countryCode: 'US' });
/**
 * Portuguese cities have no `state`, so code that writes out a city has to cope without one.
 */
const lisbon = placeIn({ name: 'Lisbon', country: 'Portugal', countryCode: 'PT' });
const porto = placeIn({ name: 'Porto', country: 'Portugal', countryCode: 'PT' });
const montreal = placeIn({ name: 'Montreal', state: 'QC', country: 'Canada', countryCode: 'CA' });
const newYork = placeIn({ name: 'New York', state: 'NY', country: 'United States', countryCode: 'US' });

/** Homes of the sample people; each takes one by its number. */
export const homes = [
  cambridge('home', 'Home', 42.3668, -71.1061, '41 Pearl St'),
  cambridge('home', 'Home', 42.3869, -71.1192, '12 Avon Hill St'),
  boston('home', 'Home', 42.3421, -71.0813, '88 Gainsborough St'),
  boston('home', 'Home', 42.3097, -71.1151, '7 Seaverns Ave'),
  cambridge('home', 'Home', 42.3741, -71.1011, '230 Hampshire St'),
  boston('home', 'Home', 42.3389, -71.0452, '19 Thomas Park'),
] as const;

/**
 * `as const` makes this a tuple of known length, so an index such as `offices[2]` is known to
 * exist at compile time, and one beyond the end is an error.
 */
export const offices = [
  boston('office', 'Harborlight Studio', 42.3512, -71.0479, '51 Melcher St'),
  cambridge('office', 'Kestrel Robotics', 42.3627, -71.0886, '200 Broadway'),
  boston('office', 'City Library Annex', 42.3493, -71.0782, '700 Boylston St'),
] as const;

/**
 * This place and the next two belong to no town, so `venues` names them one by one. Another
 * constant like them would have to be added there as well.
 */
export const gym = boston('gym', 'Ironbark Gym', 42.3519, -71.0491, '27 Summer St');
export const yoga = cambridge('yoga', 'Slow River Yoga', 42.3652, -71.1032, '552 Massachusetts Ave');
export const grocery = cambridge('grocery', 'Greenleaf Market', 42.3646, -71.1098, '115 Prospect St');

/**
 * The lodging is the very object `homes[0]`. `venues` compares by identity to leave it out, so a
 * copy would put a home among the venues. `homes` has to be initialized before this line, or
 * loading the module would throw.
 */
export const homeTown: Town = {
  airport: boston('airport', 'Logan International Airport', 42.3656, -71.0096, '1 Harborside Dr'),
  lodging: homes[0],
  lunch: [
    boston('salad', 'Field & Fork', 42.3499, -71.0466, '12 Farnsworth St'),
    boston('sushi', 'Kumo Sushi', 42.3535, -71.0522, '90 Congress St'),
    boston('restaurant', 'The Noodle Window', 42.3521, -71.0566, '8 Lincoln St'),
    boston('bakery', 'Two Ovens Bakery', 42.3507, -71.0501, '31 A St'),
  ],
  coffee: [
    cambridge('coffee', 'Paper Crane Coffee', 42.3655, -71.1043, '567 Massachusetts Ave'),
    boston('coffee', 'Anchor & Bean', 42.3522, -71.0472, '22 Sleeper St'),
  ],
  dinner: [
    cambridge('italian', 'Trattoria Nove', 42.3729, -71.0942, '9 Inman Sq'),
    cambridge('restaurant', 'Saffron Table', 42.3651, -71.1026, '505 Massachusetts Ave'),
    cambridge('bar', 'The Lamplighter', 42.3736, -71.1003, '284 Broadway'),
    boston('restaurant', 'Oyster Row', 42.3605, -71.0567, '63 Salt Ln'),
  ],
  sights: [
    cambridge('park', 'Riverside Park', 42.3622, -71.1151, 'Memorial Dr'),
    cambridge('books', 'Lantern Books', 42.3726, -71.1165, '1256 Massachusetts Ave'),
    boston('museum', 'Museum of Glass and Light', 42.3381, -71.0991, '280 The Fenway'),
    boston('park', 'Arnold Arboretum', 42.3074, -71.1208, '125 Arborway'),
    boston('theater', 'Brattle Lane Theater', 42.3517, -71.0646, '219 Tremont St'),
    boston('beach', 'Pleasure Bay Beach', 42.3364, -71.0178, 'William J Day Blvd'),
  ],
};

/**
 * `satisfies` checks each entry against `Town` but keeps the exact keys, so `journeys` can use
 * `abroad.lisbon` and a wrong name does not compile. A town added here enters `venues` by itself,
 * in the order of the entries, but is visited only if a journey lists it. The longest journey has
 * 6 nights in Lisbon, 4 in Porto and 1 more in Lisbon: 11 in all, from 83 to 73 days before
 * `referenceDay`.
 */
const abroad = {
  lisbon: {
    airport: lisbon('airport', 'Lisbon Airport', 38.7742, -9.1342, 'Alameda das Comunidades'),
    lodging: lisbon('hotel', 'Casa do Miradouro', 38.7152, -9.1442, 'Rua das Taipas 18'),
    lunch: [
      lisbon('restaurant', 'Tasca da Esquina Azul', 38.7113, -9.1301, 'Rua dos Remédios 41'),
      lisbon('restaurant', 'Mercado do Cais', 38.7069, -9.1459, 'Avenida 24 de Julho 49'),
      lisbon('bakery', 'Pastelaria Aurora', 38.6975, -9.2032, 'Rua de Belém 90'),
    ],
    coffee: [lisbon('coffee', 'Café da Calçada', 38.7108, -9.1419, 'Rua Garrett 33')],
    dinner: [
      lisbon('restaurant', 'Peixe & Sal', 38.7069, -9.1456, 'Rua de São Paulo 112'),
      lisbon('italian', 'Forno da Bica', 38.7101, -9.1468, 'Rua da Bica 12'),
      lisbon('bar', 'Fado na Travessa', 38.7119, -9.1297, 'Beco do Espírito Santo 9'),
    ],
    sights: [
      lisbon('view', 'Miradouro da Graça', 38.7163, -9.1316, 'Calçada da Graça'),
      lisbon('museum', 'National Tile Museum', 38.7249, -9.1138, 'Rua da Madre de Deus 4'),
      lisbon('park', 'Jardim da Estrela', 38.7145, -9.1597, 'Praça da Estrela'),
      lisbon('museum', 'Belém Tower', 38.6916, -9.216, 'Avenida Brasília'),
      lisbon('museum', 'Castle of São Jorge', 38.7139, -9.1335, 'Rua de Santa Cruz do Castelo'),
      lisbon('books', 'Livraria do Chiado', 38.7107, -9.1418, 'Rua Garrett 73'),
      lisbon('park', 'Eduardo VII Park', 38.7283, -9.1527, 'Parque Eduardo VII'),
      lisbon('museum', 'Electricity Museum', 38.6958, -9.1947, 'Avenida Brasília'),
      lisbon('view', 'Miradouro de Santa Catarina', 38.7095, -9.1476, 'Rua de Santa Catarina'),
      lisbon('beach', 'Praia de Carcavelos', 38.6791, -9.3357, 'Avenida Marginal'),
    ],
  },
  porto: {
    lodging: porto('hotel', 'Hospedaria Ribeira', 41.1412, -8.6131, 'Rua da Reboleira 25'),
    lunch: [porto('restaurant', 'Mercado Velho', 41.1496, -8.6068, 'Rua Formosa 322')],
    coffee: [porto('coffee', 'Café Douro', 41.1471, -8.6066, 'Rua de Santa Catarina 112')],
    dinner: [
      porto('restaurant', 'Adega do Cais', 41.1403, -8.6158, 'Cais da Estiva 76'),
      porto('bar', 'Taberna do Largo', 41.1429, -8.6143, 'Largo de São Domingos 69'),
    ],
    sights: [
      porto('view', 'Serra do Pilar Lookout', 41.1385, -8.6079, 'Largo de Avis'),
      porto('park', 'Crystal Palace Gardens', 41.1483, -8.6256, 'Rua de Dom Manuel II'),
      porto('beach', 'Praia do Homem do Leme', 41.1606, -8.6858, 'Avenida de Montevideu'),
      porto('view', 'Clérigos Tower', 41.1458, -8.6146, 'Rua de São Filipe de Nery'),
      porto('museum', 'Serralves Museum', 41.1597, -8.6598, 'Rua Dom João de Castro 210'),
      porto('books', 'Livraria da Escada', 41.1469, -8.6148, 'Rua das Carmelitas 144'),
    ],
  },
  montreal: {
    airport: montreal('airport', 'Montreal Airport', 45.4706, -73.7408, '975 Boulevard Roméo-Vachon'),
    lodging: montreal('hotel', 'Auberge du Plateau', 45.5201, -73.5795, '3990 Rue Saint-Denis'),
    lunch: [
      montreal('bakery', 'Bagels Fairmount Nord', 45.5231, -73.5948, '74 Avenue Fairmount'),
      montreal('restaurant', 'Marché du Nord', 45.5362, -73.6147, '7070 Avenue Henri-Julien'),
    ],
    coffee: [montreal('coffee', 'Café Olimpo', 45.5243, -73.6009, '124 Rue Saint-Viateur')],
    dinner: [montreal('restaurant', 'Le Petit Fourneau', 45.5163, -73.5732, '1480 Rue Rachel')],
    sights: [
      montreal('view', 'Mount Royal Lookout', 45.5039, -73.5874, '1196 Voie Camillien-Houde'),
      montreal('park', 'Botanical Garden', 45.5572, -73.5564, '4101 Rue Sherbrooke'),
      montreal('museum', 'Museum of the Old Port', 45.5024, -73.5541, '350 Place Royale'),
      montreal('books', 'Librairie du Mile', 45.5238, -73.5962, '209 Rue Bernard'),
    ],
  },
  newYork: {
    lodging: newYork('hotel', 'The Elm Hotel', 40.7223, -73.9874, '190 Allen St'),
    lunch: [newYork('restaurant', 'Dumpling Corner', 40.7157, -73.9979, '45 Mott St')],
    coffee: [newYork('coffee', 'Third Rail Coffee House', 40.7301, -73.9995, '240 Sullivan St')],
    dinner: [newYork('italian', 'Osteria Carmine', 40.7309, -74.0024, '28 Carmine St')],
    sights: [
      newYork('park', 'The High Line', 40.748, -74.0048, 'Gansevoort St'),
      newYork('museum', 'Museum of Modern Ideas', 40.7614, -73.9776, '11 W 53rd St'),
    ],
  },
} satisfies Record<string, Town>;

/** Everything but people's homes, each place once. */
export const venues: readonly Place[] = [
  ...new Set([
    ...offices,
    gym,
    yoga,
    grocery,
    ...[homeTown, ...Object.values(abroad)].flatMap(({ airport, lodging, lunch, coffee, dinner, sights }: Town) => [
      ...(airport ? [airport] : []),
      ...(lodging === homeTown.lodging ? [] : [lodging]),
      ...lunch,
      ...coffee,
      ...dinner,
      ...sights,
    ]),
  ]),
];

/**
 * The journeys of sample people whose `Character` is `eventful`. Each began `ago` days before `referenceDay`, and has a
 * town for each night.
 */
export const journeys: { ago: number; nights: Town[] }[] = [
  { ago: 83, nights: [...Array(6).fill(abroad.lisbon), ...Array(4).fill(abroad.porto), abroad.lisbon] },
  { ago: 214, nights: [abroad.montreal, abroad.montreal, abroad.montreal] },
  { ago: 333, nights: [abroad.newYork, abroad.newYork] },
];
