/** The time at which every test begins, unless it sets another: a Wednesday, at noon in the tests' time zone. */
module.exports = Date.parse('2026-11-04T17:00:00Z');
