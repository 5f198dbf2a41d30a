// Hulls, rowers, the dancer and the small icons: from the sprite art, or else from paths. None needs a race.

export * from './ikon';
export * from './lambung';
export * from './penari';
export * from './pendayung';
