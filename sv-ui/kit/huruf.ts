export const hurufBesarAwal = (teks: string): string => teks.charAt(0).toUpperCase() + teks.slice(1);
