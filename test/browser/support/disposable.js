// Jest's sandbox lacks these two of Node's symbols; without them playwright can't reach into a frame.
Symbol.dispose ??= Symbol('dispose');
Symbol.asyncDispose ??= Symbol('asyncDispose');
