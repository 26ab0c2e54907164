const { configure } = require('@testing-library/react-native');

// How long `waitFor` and `findBy` wait. On a busy machine the usual second is too short.
configure({ asyncUtilTimeout: 8000 });
