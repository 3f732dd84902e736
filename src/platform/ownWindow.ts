// No page can frame a phone's client; see the browser's twin.
export {};
