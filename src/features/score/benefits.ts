/** The back end's ids for the benefits of Habit Labs. */
export const BENEFITS = {
  metabolism: '428b1cbc-1c65-11ea-aefb-02bff6f1f2af',
  sleep: 'a1951cd8-1c67-11ea-ae5a-02f59e3513b1',
  strength: 'f86c149a-1c66-11ea-9127-02f59e3513b1',
  stress: '483b00e0-1c66-11ea-b36a-062b83cbeec1',
  focus: 'd0bf91ec-1c66-11ea-b36a-062b83cbeec1',
};
