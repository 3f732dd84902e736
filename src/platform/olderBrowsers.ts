// Phones bring a JavaScript engine with the client; see the browser's twin.
export {};
