export { CACHE_BALOK, panaskanBalok } from './balok';
export { gambarDunia } from './gambar';
export { gambarAwan } from './langit/awan';
export { gambarLangit } from './langit/gambar';
export { gambarKabutLembah } from './langit/kabut';
export { pantauRusakTembok } from './pantau';
