export * from './bentuk';
export * from './bingkai';
export * from './lukis';
export * from './model';
export * from './ruang';
export * from './tempelan';
