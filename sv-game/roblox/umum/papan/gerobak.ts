/*
 * Turns a race's state into one of two cart boards: the ranking of a race of many, or the duel of
 * two. Both take their rows, rail and info line from the same helpers, so a cart has the same key
 * and colour in row and rail. The function from buatPapanGerobak must be kept from one state to
 * the next, because its arrows come from remembered places; papanDuel remembers nothing. Distances
 * stay in studs until a text needs metres.
 */
import { fmtAngka, fmtMenitDetik } from '../../../shared/angka';
import { modulGerobak } from '../../../shared/roblox/gerobak';
import { fotoPenonton, namaPenonton } from '../../bersama/penonton';
import { el, type Isi, kotak, type Simpul } from '../../bersama/simpul';
import { chip, daftarBaris, formatLobi, kepala, lencanaRoblox, lencanaTempat, panel } from '../panel';
import type { PapanLomba, Pelari } from '../pesan';
import {
  berjalan,
  berkumpul,
  buatPanah,
  garisInfo,
  garisLintasan,
  teksJarak,
  teksMeter,
  teksRonde,
  teksWaktu,
} from './lomba';

type Duel = NonNullable<PapanLomba['duel']>;

/**
 * In seconds: from this much time left downwards, the duel's clock gets its extra class.
 */
const GENTING_DTK = 30;
const BERSIAP = 'Bersiap… 3, 2, 1!';
const FINIS = '🏁 FINIS';

const meter = (stud: number) => teksMeter(stud, modulGerobak.M_PER_STUD);
/**
 * A length of 0 falls back to the module's FINIS. The floor of 1 keeps the rail from dividing by
 * zero.
 */
const panjangLintasan = ({ panjang }: PapanLomba) => Math.max(1, panjang || modulGerobak.FINIS);
/**
 * The cart's own colour wins over the host's; a viewer without one gets no colour, and so no style
 * on the row.
 */
const warnaBaris = ({ warna, host }: Pelari) => warna || (host ? modulGerobak.WARNA_HOST : '');
/**
 * Both names, so that two carts that share only one of them stay apart. Row, dot and remembered
 * place all hang on this key.
 */
const kunciBaris = ({ nama, roblox }: Pelari) => `${nama}|${roblox}`;

const lintasan = (papan: PapanLomba, urut: readonly Pelari[], label: (gerobak: Pelari, i: number) => string) =>
  garisLintasan(
    urut.map((satu, i) => ({ kunci: kunciBaris(satu), m: satu.m, label: label(satu, i), warna: warnaBaris(satu) })),
    panjangLintasan(papan),
  );

/** `nama` stands in for an empty name. */
function barisGerobak(gerobak: Pelari, nomor: Simpul, nama: string, ...kanan: Isi[]): Simpul {
  const warna = warnaBaris(gerobak);
  const isi = kotak(
    ['baris', gerobak.host && 'host'],
    nomor,
    fotoPenonton(gerobak, warna),
    kotak('teks', namaPenonton(gerobak.nama || nama), lencanaRoblox(gerobak.roblox)),
    kotak('kanan', ...kanan),
  );
  return { ...isi, kunci: kunciBaris(gerobak), gaya: warna && `--warna-baris:${warna}` };
}

// ---------------------------------------------------------------- a race of many carts

function teksStatus(papan: PapanLomba): string {
  const penumpang = `${fmtAngka(papan.peserta)} penumpang`;
  if (berkumpul(papan)) return papan.lobi > 0 ? `Mulai ${formatLobi(papan.lobi)} · ${penumpang}` : `${penumpang} naik`;
  if (papan.fase === 'hitung') return BERSIAP;
  if (!berjalan(papan)) return 'Menunggu lomba…';
  // The first cart is taken for the leader. Nothing here sorts, so the list must come in the order
  // of places.
  const sisa = papan.urut.length > 0 ? panjangLintasan(papan) - papan.urut[0].m : 0;
  return sisa > 0 ? `${meter(sisa)} lagi ke FINIS` : '🏁 FINIS!';
}

export function buatPapanGerobak(): (papan: PapanLomba) => Simpul {
  const panah = buatPanah();

  return (papan) => {
    const { urut, waktu } = papan;
    const panjang = panjangLintasan(papan);
    const baris = urut.map((gerobak, i) => {
      // Called for each cart in every phase, even when the arrow is not shown, so that the
      // remembered places keep up with the list.
      const gerak = panah(kunciBaris(gerobak), i + 1, papan);
      const jarak = gerobak.m >= panjang ? FINIS : teksJarak(urut, i, modulGerobak.M_PER_STUD);
      const kanan = [berjalan(papan) && el('span', 'jarak', gerak, jarak), gerobak.host && chip('host', 'HOST')];
      return barisGerobak(gerobak, lencanaTempat(i + 1, '#'), 'Penonton', ...kanan);
    });
    const jam = berjalan(papan) && waktu > 0 && el('span', 'jam', teksWaktu(waktu));
    return panel(
      'peringkat gerobak',
      kepala('🏁 PERINGKAT', teksRonde(papan), meter(panjang)),
      garisInfo(papan, jam, el('span', 'status', teksStatus(papan))),
      lintasan(papan, urut, (_, i) => String(i + 1)),
      daftarBaris(baris, berkumpul(papan) ? '🛒 Ayo naik gerobak!' : 'Menunggu lomba berikutnya…'),
    );
  };
}

// ---------------------------------------------------------------- two streamers

const formatJamDuel = (detik: number) => fmtMenitDetik(Math.ceil(detik));
/**
 * A duel runs against the clock only with a limit above 0 and a win that is not by finish;
 * otherwise the first to arrive wins.
 */
const berwaktu = ({ menang, batas }: Duel) => menang !== 'finis' && batas > 0;

function jamDuel(papan: PapanLomba, duel: Duel): Isi[] {
  const status = (teks: string) => el('span', 'status', teks);
  if (!berwaktu(duel)) return ['🏁', el('b', 'jam-duel', 'FINIS'), status('yang duluan sampai menang')];
  // Null means that the clock does not run yet. With a limit of 300 the board then shows all 300
  // seconds as the race's length, and no urgency.
  const sisa = berjalan(papan) ? duel.sisa : null;
  const label = sisa === 0 ? 'Waktu habis!' : berjalan(papan) ? 'sisa waktu' : 'lama lomba';
  const genting = sisa !== null && sisa <= GENTING_DTK;
  // `??` and not `||`, because a rest of 0 must show as 0 and not as the whole limit. Parts of a
  // second round up: 0.4 left still shows as 1.
  return ['⏱', el('b', ['jam-duel', genting && 'genting'], formatJamDuel(sisa ?? duel.batas)), status(label)];
}

/**
 * Wants the pair with the one in front first, or the gap would turn negative and read as side by
 * side.
 */
function teksSelisih(papan: PapanLomba, [depan, belakang]: readonly Pelari[]): string {
  if (berkumpul(papan)) return papan.lobi > 0 ? `Mulai ${formatLobi(papan.lobi)}` : 'Bersiap di garis START';
  if (papan.fase === 'hitung') return BERSIAP;
  if (!belakang) return '';
  const selisih = depan.m - belakang.m;
  // Compared in metres, so anything under one metre counts as level, whatever a stud measures.
  return selisih * modulGerobak.M_PER_STUD < 1 ? 'Berdampingan!' : `selisih ${meter(selisih)}`;
}

export function papanDuel(papan: PapanLomba, duel: Duel): Simpul {
  // The slice makes a copy, so sorting by distance leaves the state's own list as it was.
  const urut = papan.urut.slice(0, 2).sort((a, b) => b.m - a.m);
  const [depan, belakang] = urut.map((gerobak, i) =>
    barisGerobak(
      gerobak,
      berjalan(papan) ? lencanaTempat(i + 1, '#') : el('span', 'nomor netral', `#${i + 1}`),
      gerobak.host ? 'Host' : 'Lawan',
      berjalan(papan) && el('span', 'jarak', gerobak.m >= panjangLintasan(papan) ? FINIS : meter(gerobak.m)),
      gerobak.host ? chip('host', 'HOST') : chip('lawan', 'LAWAN'),
    ),
  );
  const selisih = teksSelisih(papan, urut);
  const lawan = kotak('vs', el('b', '', 'VS'), selisih && el('span', 'selisih', selisih));
  return panel(
    'peringkat duel',
    kepala('⚔️ PK DUEL', teksRonde(papan), berwaktu(duel) ? `${fmtAngka(duel.batas / 60)} menit` : 'sampai finis'),
    garisInfo(papan, ...jamDuel(papan, duel)),
    lintasan(papan, urut, ({ host }) => (host ? 'H' : 'L')),
    daftarBaris(depan ? [depan, lawan, belakang] : [], 'Menunggu kedua streamer di arena…'),
  );
}
