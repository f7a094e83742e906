/**
 * Holds the facts about each coach that the functions of `coaches.ts` turn into names, picture
 * addresses, booking links and availability. That module copies the rows into a lookup table on
 * import and adds the AI coach, so later changes to this object have no effect there. An optional
 * field that is left out has a defined result: no `photo` gives the default avatar, no `calls`
 * gives an empty link, and no `available` counts as not available. `calls` and `available` are
 * independent, so a coach who takes no new clients can still have a booking page. Removing a row
 * makes `getCoachName` return an empty string for that id.
 */
export interface CoachEntry {
  /**
   * The full name as shown. It is the one required field, because `getCoachName` returns it
   * without a fallback. For short texts the name is cut at its first space, so a name of three
   * words keeps only the first. Set `short` where that first word isn't what should be shown. Only
   * display depends on the name: coaches are found by account id, so a name can be corrected
   * without touching anything else in the row.
   */
  name: string;
  /** The name in short texts. If missing, the first name is used. */
  short?: string;
  /** The path on the media host. */
  photo?: string;
  /** The coach's page on the scheduling site. */
  calls?: string;
  /** Whether the coach takes new clients. */
  available?: boolean;
}

/** Current and former coaches by account id. Old messages still show the names of former ones. */
export const coachDirectory: Record<string, CoachEntry> = {
  '6513270e-269e-4d37-b2a7-4de452e6b438': {
    name: 'Ines Halvorsen',
    photo: 'images/team/ines-a_f.jpg',
    calls: 'ines-halvorsen',
    available: true,
  },
  'd23f0824-128b-4f33-8c5c-7fd0a6a3a450': {
    name: 'Marcus Oyelaran',
    photo: 'images/team/marcus-oyelaran_m.jpg',
    calls: 'marcus-oyelaran',
    available: true,
  },
  '9531985d-5d9d-49f8-9818-e811892f902b': {
    name: 'Priya Ramanathan',
    photo: 'images/team/priya-ramanathan_f.jpg',
    calls: 'priya-ramanathan',
  },
  '36f675cc-81e7-4ef5-a8e2-5d940ed90475': {
    name: 'Tobias Lindqvist',
    photo: 'images/team/tobias-lindqvist_m.jpg',
    calls: 'tobias-lindqvist',
  },
  '6b0d549b-6f03-475a-9600-a35a099950d8': {
    name: 'Camila Duarte',
    photo: 'images/team/camila-duarte_f.jpg',
    calls: 'camila-duarte',
  },
  '8d116ece-1738-47d9-bd9c-172411e20b8f': {
    name: 'Jonah Whitlock',
    photo: 'images/team/jonah-whitlock_m.jpg',
    calls: 'jonah-whitlock',
  },
  '90c192cf-d3ac-44af-8f21-ddb66cad4a26': {
    name: 'Aiko Morishita',
    photo: 'images/team/aiko-morishita_f.jpg',
    calls: 'aiko-morishita',
  },
  'a170b338-3926-4059-b28c-105d1fb17c23': {
    name: 'Rafael Cardenas',
    photo: 'images/team/rafael-cardenas_m.jpg',
    calls: 'rafael-cardenas',
  },
  '0fd630f1-f29d-4da9-953f-48f1a09f76b5': {
    name: 'Freya Sundstrom',
    photo: 'images/team/freya-sundstrom_f.jpg',
    calls: 'freya-sundstrom',
  },
  '0cb1e29c-658c-4a14-95e6-0af593bd04cf': {
    name: 'Dmitri Volkonsky',
    photo: 'images/team/dmitri-volkonsky_m.jpg',
    calls: 'dmitri-volkonsky',
  },
  '8e81973e-0bec-47b0-b898-d190f9ebdacc': { name: 'Leila Haddadi', photo: 'images/team/leila-haddadi_f.jpg' },
  '6b4cb242-4a23-4596-a217-beaddbc496cb': { name: 'Owen Gallagher', photo: 'images/team/owen-gallagher_m.jpg' },
  '92276658-1e27-41c0-8a6a-63ec24ede6a4': { name: 'Nadia Petrova', photo: 'images/team/nadia-petrova_f.jpg' },
  'ae97ba94-d0ed-482f-8f6d-05584ef8aa38': { name: 'Kwame Asante', photo: 'images/team/kwame-asante_m.jpg' },
  '923a7369-94e3-4f91-9a61-dbe22e44158b': { name: 'Sophie Marchetti', photo: 'images/team/sophie-marchetti_f.jpg' },
  '18f135d2-5f55-4203-b018-50c5a38fd547': { name: 'Elias Brandt', photo: 'images/team/elias-brandt_m.jpg' },
  '907a70c3-1012-4037-b64c-e4228c38fb29': { name: 'Hana Kovacs', photo: 'images/team/hana-kovacs_f.jpg' },
  '7f150524-34b9-45df-9e77-69b10f4205b4': { name: 'Mateo Villareal', photo: 'images/team/mateo-villareal_m.jpg' },
  'c6f87718-6d76-407e-881e-d162ae2eb154': { name: 'Greta Nyström', photo: 'images/team/greta-nystrom_f.jpg' },
  'ec66a787-95e7-41d1-b731-af10506bf2ef': { name: 'Samir Benali', photo: 'images/team/samir-benali_m.jpg' },
  '3f98e277-4cbd-47ad-9c90-a9587403e430': { name: 'Chloe Pemberton', photo: 'images/team/chloe-pemberton_f.jpg' },
  'c7a2ea20-b2f1-4c94-ae05-319acb5c7427': { name: 'Anders Vestergaard', photo: 'images/team/anders-vestergaard_m.jpg' },
  '4cdd2055-930d-4eaf-94f4-733f3e7d1bfb': { name: 'Yara Nascimento', photo: 'images/team/yara-nascimento_f.jpg' },
  '57ee05cd-e009-42c7-bebf-f20686734721': { name: 'Callum Fairweather' },
  '9be4bcfc-49b6-4a08-b2e6-cc3ababced20': { name: 'Zofia Wisniewska' },
  '830e07bc-1e39-4f10-92bd-4acefaecbd38': { name: 'Idris Bakare' },
  '5790f82e-c1d3-4cff-aa3a-f4d46b0a18e8': { name: 'Mei Xiaoling' },
  '6bf46c69-7d2c-4f82-aeea-cbe226e87555': { name: 'Lucas Beaumont' },
  '13deef86-ab10-41d0-b646-e1f40a097c97': { name: 'Amara Nwosu' },
  'ca02135e-92b1-43f2-8ede-0d7ac3baea9e': { name: 'Henrik Dahl' },
  '57124242-5051-41cc-917f-9acae01f5057': { name: 'Talia Rosenfeld' },
  '7f26144b-9828-4fcd-99a5-4a7bb1fee08f': { name: 'Victor Almeida' },
  '119a72d1-74c9-4f6a-8c01-1cdd9474031b': { name: 'Bridget Kerrigan' },
  '451abd81-f1d6-4ed6-97f5-e837d70820fe': { name: 'Arjun Deshmukh' },
  '10a3d6b2-aa05-411a-b271-5945795e8229': { name: 'Elena Vasquez' },
  '4f426dcb-b394-4b36-bb2d-420f0f88080b': { name: 'Noah Sutherland' },
  'ae658f33-fe3b-490b-93f4-48b3a5aa3c81': { name: 'Signe Aaltonen' },
  'b774eb52-48db-40af-b215-8370d269a9a5': { name: 'Diego Montalvo' },
  '58d5563d-ab2c-431e-a315-128862c33a4f': { name: 'Ruth Abernathy' },
  '5affb229-7631-4992-b0ce-583505c6af07': { name: 'Kenji Watarai' },
  '7e62aa0a-1df9-4d78-9c65-39382b0537e6': { name: 'Paloma Iglesias' },
  '49952399-c4aa-4ac1-b7dc-76fb0f17a300': { name: 'Felix Hartmann' },
  '65dc9f50-3f63-4f83-bd05-61e6211c70cf': { name: 'Saoirse Molloy' },
  '7f1b103c-df15-42b0-aab4-77d26415479c': { name: 'Omar Khalidi' },
  '66d22876-72fd-4202-aa96-fb1a14a0f9e7': { name: 'Ingrid Thorvald' },
  '230d977e-e225-4159-8720-771f8ca81811': { name: 'Theo Lambros' },
  '8cdb305f-dd2e-4609-ae36-aab0d1bc52d9': { name: 'Beatriz Fonseca' },
  'fc891b4a-6a50-4f4d-b4d6-6a3a47469a4d': { name: 'Gavin Prescott' },
  '616499c9-e25a-4605-aec6-f0245bd86d40': { name: 'Lina Karlsen' },
  '153e7c2a-26a2-40bd-bb12-87fff52ddf5d': { name: 'Emeka Obiora' },
  'a8948c89-3b61-4676-a6bb-7dbd2d1c9af0': { name: 'Vera Sokolova' },
  'd4c28c2e-7c26-447f-8316-909e3bbbe9ea': { name: 'Simon Achterberg' },
  '482c9cbc-4343-4cc5-aeae-05cf96d0cc5f': { name: 'Anjali Krishnan' },
  '88daf401-6b40-43ef-a54b-0c4e010c4759': { name: 'Patrick Donoghue' },
  '519088f5-90fb-4d11-9c1c-aaf75e8766ed': { name: 'Marisol Quintero' },
  'dbf4a8b2-b0c4-412d-a020-3626f3fe39c0': { name: 'Joren Vandermeer' },
  'a7abe1c2-9e1a-4ef4-b341-e07a83f73f16': { name: 'Esther Goldwyn' },
  '74e69a5d-0dd2-4a65-bd62-8881ad1b72db': { name: 'Tariq Mahmoodi' },
  'f3aed0b6-c7ac-4491-9ef8-8334e647cb8f': { name: 'Clara Johansen' },
  '8f2c6ec8-cc41-49a3-ae3a-2b7fdfe01893': { name: 'Hugo Castellane' },
  '64e50cad-6623-4a04-a5e7-e4236472f1a3': { name: 'Naomi Fitzgerald' },
  '66836886-a260-4d0b-bb45-145c1a81682c': { name: 'Levi Steinhauer' },
  'fc132d0d-113d-417d-b0cb-c97d0fef7928': { name: 'Rosa Bellandi' },
  '1c2442f9-298c-43a5-b0cc-ec313571810a': { name: 'Bjorn Eklund' },
  '1a358ca0-0d75-485d-99c9-4309570dc195': { name: 'Fatima Zahrani' },
  '895fd7b3-26b9-4c7f-9118-bb16000f49c8': { name: 'Adrian Pochetti' },
  '9d1de2a0-5d15-4a2f-b2ee-4e4519f9919c': { name: 'Willa Thornbury' },
  '353c631c-dfd4-4f37-9200-339d068739fa': { name: 'Sanjay Mukherji' },
  'a268aa87-2607-479d-a050-914a9d33a01c': { name: 'Odette Rousselle' },
  '9a2ef80f-58ee-4571-b499-8d7c4093f6de': { name: 'Caleb Winterbourne' },
  '1d87cec3-1f72-46ab-b961-fd925d39d0a8': { name: 'Mina Takahara' },
};
