// News, notices and announcements: the data behind the bell, the news screen and the home screen's cards.

export * from './apk';
export * from './banner-game';
export * from './daftar';
export * from './publik';
