// What is read aloud during a live: comments, alerts and announcements.

export * from './baca-alert';
export * from './baca-komentar';
export * from './baca-setelan';
export * from './gabung-streak';
export * from './umuman';
