// The account's donation rules, the test donation and the text for the bio: the same for every game.

export * from './batas-efek';
export * from './bio';
export * from './kartu';
export * from './nilai';
export * from './sambungan';
export * from './setelan';
export * from './uji';
