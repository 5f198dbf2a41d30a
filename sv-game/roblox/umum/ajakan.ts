import { type Isi, kotak, lukis, tebal } from '../bersama/simpul';

const USERNAME = tebal('username Roblox');

function teksAjakan(game: string, kata: string): [utama: Isi[], kecil: Isi[]] {
  if (game === 'sultanbola') {
    return [
      ['💬 Tulis ', USERNAME, '-mu untuk menendang!'],
      ['atau ketik ', tebal(kata), ' · kirim gift = tendangan lebih kuat'],
    ];
  }
  const [ujung, kecil] =
    game === 'gerobak'
      ? ['-mu untuk naik gerobak!', 'Tulis username Roblox = duduk dengan avatarmu']
      : ['-mu untuk jadi pelari!', 'Tulis username Roblox = lari dengan avatarmu'];
  return [['💬 Ketik ', tebal(kata), ' atau ', USERNAME, ujung], [kecil]];
}

/** The pill that tells viewers how to join, and when the next race starts. */
export function buatAjakan(slot: HTMLElement, game: string) {
  let teks = teksAjakan(game, 'ikut');

  /** An empty line is not shown. */
  function setLobi(lobi: readonly Isi[]) {
    const [utama, kecil] = teks;
    slot.classList.toggle('lobi', lobi.length > 0);
    lukis(slot, kotak('ajakan', kotak('utama', ...utama), kotak('kecil', ...kecil), kotak('baris-lobi', ...lobi)));
  }

  function setKata([kata]: readonly string[]) {
    teks = teksAjakan(game, kata || 'ikut');
    setLobi([]);
  }

  setLobi([]);
  return { setKata, setLobi };
}
