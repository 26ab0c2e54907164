// Compiled in the same way as the app.
module.exports = require('../../../babel.config');
