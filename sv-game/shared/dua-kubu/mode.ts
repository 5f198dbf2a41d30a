// Every page asks for the mode before it loads a game: this file imports nothing.

export const MODE_MAIN = ['lama', 'duakubu'] as const;
export type ModeMain = (typeof MODE_MAIN)[number];
export const MODE_DUAKUBU: ModeMain = 'duakubu';
export const cleanCara = (nilai: unknown): ModeMain => (nilai === 'duakubu' ? 'duakubu' : 'lama');
