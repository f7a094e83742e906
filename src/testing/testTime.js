/** When every test begins, unless it holds the time elsewhere: a Wednesday, at noon in the tests' zone. */
module.exports = Date.parse('2026-11-04T17:00:00Z');
