import { type Isi, kotak, lukis, tebal } from '../bersama/simpul';

/** With its mark, by which the service tells a name from a plain word. */
const USERNAME = tebal('@username Roblox');

const TUJUAN: Readonly<Record<string, readonly [ajakan: string, hasil: string]>> = {
  sultanbola: ['untuk menendang!', 'menendang dengan avatarmu'],
  gerobak: ['untuk naik gerobak!', 'duduk dengan avatarmu'],
};
const TUJUAN_LARI = ['untuk jadi pelari!', 'lari dengan avatarmu'] as const;

function teksAjakan(game: string, kata: string, ikutNama: boolean): [utama: Isi[], kecil: Isi[]] {
  const [tujuan, hasil] = TUJUAN[game] ?? TUJUAN_LARI;
  if (!ikutNama) return [['💬 Ketik ', tebal(kata), ` ${tujuan}`], [`Ketik ${kata} @usernamemu = ${hasil}`]];
  if (game === 'sultanbola') {
    return [
      ['💬 Tulis ', USERNAME, `-mu ${tujuan}`],
      ['atau ketik ', tebal(kata), ' · kirim gift = tendangan lebih kuat'],
    ];
  }
  return [['💬 Ketik ', tebal(kata), ' atau ', USERNAME, `-mu ${tujuan}`], [`Tulis @username Roblox = ${hasil}`]];
}

/** The pill that tells viewers how to join, and when the next race starts. */
export function buatAjakan(slot: HTMLElement, game: string) {
  let teks = teksAjakan(game, 'ikut', true);

  /** An empty line is not shown. */
  function setLobi(lobi: readonly Isi[]) {
    const [utama, kecil] = teks;
    slot.classList.toggle('lobi', lobi.length > 0);
    lukis(slot, kotak('ajakan', kotak('utama', ...utama), kotak('kecil', ...kecil), kotak('baris-lobi', ...lobi)));
  }

  /** `ikutNama`: a Roblox name alone joins too. */
  function setKata([kata]: readonly string[], ikutNama: boolean) {
    teks = teksAjakan(game, kata || 'ikut', ikutNama);
    setLobi([]);
  }

  setLobi([]);
  return { setKata, setLobi };
}
