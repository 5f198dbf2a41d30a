// The two runners and their props. Each draws its sprite art when that is there, and else itself from paths. They stand
// on the origin and look to the right, unless it is said otherwise; the caller's transform places them.

export * from './benda-maju';
export * from './benda-mundur';
export * from './hewan';
export * from './karung';
export * from './pelari';
export * from './perkakas';
export * from './saingan';
export * from './seni';
