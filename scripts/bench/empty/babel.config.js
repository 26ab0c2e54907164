// Compile this empty app in the same way as Nuvra, because benchmarks compare the two.
module.exports = require('../../../babel.config');
