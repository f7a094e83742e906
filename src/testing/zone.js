// Sets the process to New York time, where `testTime` is noon.
module.exports = () => {
  process.env.TZ = 'America/New_York';
};
