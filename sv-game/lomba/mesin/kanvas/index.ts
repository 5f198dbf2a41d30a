// The drawing kit of the races. It needs no race: everything takes the context first.

export * from './cap';
export * from './cat';
export * from './jalur';
export * from './teks';
