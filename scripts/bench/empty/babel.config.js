// Compile this empty app in the same way as Nuvra, so that benchmarks can compare them.
module.exports = require('../../../babel.config');
