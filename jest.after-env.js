// A lazy screen's first import is compiled inside the test: on a cold cache that takes longer than findBy's 1 s.
require('@testing-library/react-native/pure').configure({ asyncUtilTimeout: 20_000 });
