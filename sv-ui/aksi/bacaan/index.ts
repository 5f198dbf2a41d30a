// What is read aloud during a live: comments, alerts and announcements.

export * from '../cocok/gabung-streak';
export * from './baca-alert';
export * from './baca-komentar';
export * from './baca-setelan';
export * from './umuman';
