import { antrekanGift, lebihDariSemua, sudahLama } from '../../runtime/terbesar';
import { DAFTAR_SISI } from '../../shared/tangga/sisi';
import { keadaanTangga as S } from '../keadaan';
import { SINEMA_SPLASH, WAKTU_MASUK_TIER } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { kartuBaru, type PermintaanSplash, siapkanKartu, tambahKeSplash, tampilkanKartu } from './kartu';

// Who gives much has the front of his side until he has been read. Others who give much wait for that, but for one who
// outdoes them all.

/** So long a name stands, s, and so many cards of a side wait. */
const LAMA_BACA = 2;
const ANTRE_MAKS = 20;

export const belumDibaca = ({ disebut, dibaca }: KartuSplash): boolean => disebut && dibaca < LAMA_BACA;

/** The podium lies over the cards. */
export const dibawahPodium = (): boolean => S.rayakan > 0 && S.podium !== null && S.podium.tiga.length > 0;

/** A name that came up now could not be read: a cutscene's title is there, or comes too soon. */
const tertutup = () =>
  dibawahPodium() || (S.sinema !== null && S.sinema.t > SINEMA_SPLASH - LAMA_BACA - WAKTU_MASUK_TIER[4]);

const tanggaKartu = ({ tanggaTotal }: KartuSplash) => tanggaTotal;
const tungguKartu = ({ diminta }: KartuSplash) => S.now - diminta;

function didahului({ sisi, nama, tangga, n }: PermintaanSplash): boolean {
  const tampil = S.splash.filter((kartu) => kartu.sisi === sisi);
  const sebelum = [...S.splashAntre[sisi], ...tampil.filter(belumDibaca)];
  if (sebelum.length === 0) return false;
  const semua = sebelum.reduce((jumlah, { tanggaTotal }) => jumlah + tanggaTotal, 0);
  // Who has only just been read takes nobody's place: a fan who goes on giving would cut the others off again and again.
  const baruDibaca = tampil.some((kartu) => kartu.nama === nama && kartu.disebut && !belumDibaca(kartu));
  return baruDibaca || !lebihDariSemua(tangga * n, semua) || sebelum.some((kartu) => sudahLama(tungguKartu(kartu)));
}

/** Lets a gift's card wait for its turn; false when it may come at once. */
export function tungguGiliran(permintaan: PermintaanSplash): boolean {
  const antre = S.splashAntre[permintaan.sisi];
  const miliknya = antre.find(({ nama, akey }) => nama === permintaan.nama && akey === permintaan.akey);
  if (miliknya) tambahKeSplash(miliknya, permintaan);
  else if (!tertutup() && !didahului(permintaan)) return false;
  else if (antre.length < ANTRE_MAKS)
    antrekanGift(antre, siapkanKartu({ ...permintaan, sinema: null }), tanggaKartu, tungguKartu);
  else tambahKeSplash(antre[ANTRE_MAKS - 1], permintaan);
  return true;
}

/** A card for one who still has to be read. */
export const kartuUlang = (
  isi: Pick<KartuSplash, 'id' | 'akey' | 'sisi' | 'tier' | 'nama' | 'n' | 'tangga' | 'emas' | 'diminta'>,
): KartuSplash => ({
  ...kartuBaru({ ...isi, koin: 0, gratis: false, sinema: null }),
  ...{ emas: isi.emas, diminta: isi.diminta, disebut: true },
});

/** Who was not read before his card went, or came to name another, gets one more for what he has given. */
export function ulangiKartu(kartu: KartuSplash) {
  const { sisi, nama, n, per } = kartu;
  S.splashAntre[sisi].unshift(kartuUlang({ ...kartu, tangga: per.get(nama)! / n }));
}

/** Who takes over a cutscene's card needs none after it; the one whom it named before may. */
export function tukarGiliran(semula: KartuSplash, { sisi, nama, akey }: PermintaanSplash) {
  S.splashAntre[sisi] = S.splashAntre[sisi].filter((kartu) => kartu.nama !== nama || kartu.akey !== akey);
  if (belumDibaca(semula)) ulangiKartu(semula);
}

/** Opens each side's next card when its turn has come. */
export function lanjutkanGiliran() {
  for (const sisi of DAFTAR_SISI) {
    const antre = S.splashAntre[sisi];
    if (antre.length === 0 || tertutup() || S.splash.some((kartu) => kartu.sisi === sisi && belumDibaca(kartu)))
      continue;
    tampilkanKartu(antre.shift()!);
  }
}
