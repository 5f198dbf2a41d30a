// The part "Jendela" of the games that list what a live needs under their window.

export * from './bagian';
export * from './item';
