// The game's sprite art: its loader, and the art sets that are put together from what has loaded.

export * from './aset';
export * from './rakit';
