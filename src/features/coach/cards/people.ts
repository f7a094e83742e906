/** The coaches whom new members are offered, in this order, while the directory says that they take clients. */
export const OFFERED_COACHES = [
  '6513270e-269e-4d37-b2a7-4de452e6b438',
  'd23f0824-128b-4f33-8c5c-7fd0a6a3a450',
  '9531985d-5d9d-49f8-9818-e811892f902b',
  '36f675cc-81e7-4ef5-a8e2-5d940ed90475',
  '6b0d549b-6f03-475a-9600-a35a099950d8',
  '8d116ece-1738-47d9-bd9c-172411e20b8f',
  '90c192cf-d3ac-44af-8f21-ddb66cad4a26',
  'a170b338-3926-4059-b28c-105d1fb17c23',
  '0fd630f1-f29d-4da9-953f-48f1a09f76b5',
  '0cb1e29c-658c-4a14-95e6-0af593bd04cf',
  '8e81973e-0bec-47b0-b898-d190f9ebdacc',
  '6b4cb242-4a23-4596-a217-beaddbc496cb',
  '92276658-1e27-41c0-8a6a-63ec24ede6a4',
];

/** The names of the team's photos on the media host. */
export const NUTRITION_TEAM =
  'alex ari blake cameron casey dana drew eden emery finley harper jamie jordan kai morgan quinn reese robin sasha taylor'.split(
    ' ',
  );
