// The parts that every phone screen is built from. Texts and styles come with them; see styles/app.css for the classes
// that screens may use on elements of their own.

export * from './avatar';
export * from './baris';
export * from './bilah';
export * from './kartu';
export * from './keadaan';
export * from './kepala';
export * from './lembar';
export * from './nada';
export * from './navigasi';
export * from './sakelar';
export * from './samar-nama';
export * from './segmen';
export * from './sesi-masuk';
export * from './status-live';
export * from './ubin-fitur';
