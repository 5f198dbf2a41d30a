// What the world, the effects, the camera and the sound make of the simulation's events.
import { coba } from '../../runtime/coba';
import { FOLLOW_PENTOLDAKI, temaRondePentoldaki } from '../../shared/pentoldaki';
import { perTim } from '../../shared/tim';
import { HP_KRITIS } from '../hud';
import { TEKS_RAKSASA_PENTOLDAKI } from '../ikon';
import type { HasilRondePentoldaki, IsiGiftPentoldaki, KejadianDari, KejadianPentoldaki } from '../inti';
import { KAMERA_PENTOLDAKI, LAMA_SPANDUK_PENTOLDAKI } from '../rupa';
import { muatSeniTema } from './seni';
import type { HasilPentoldaki, PentasPentoldaki } from './tipe';

const KUNING = '#ffd35a';
/**
 * The top tier, the only one that gets the giant's banner.
 */
const PUNCAK = 5;
/** A top-tier gift that is released this soon after a cinematic is the one that it showed. */
const JEDA_LANJUT = 0.6;
/**
 * From the third dodge in a row on, the text shows the count instead of a plain 'Lolos!'.
 */
const BERUNTUN_MANTAP = 3;

/** The camera's answer to a paid gift, by tier. */
const SOROTAN: Readonly<Record<number, { zoom: number; lama: number; guncang: number } | undefined>> = {
  3: { zoom: 1.06, lama: 1.6, guncang: 0 },
  4: { zoom: 1.12, lama: 2.4, guncang: 0.5 },
  5: { zoom: KAMERA_PENTOLDAKI.dekat, lama: 3.2, guncang: 1.1 },
};

const KONFETI = {
  maju: { warna: ['#5fd2e0', KUNING, '#ffffff', '#f5a3c4', '#7ad0a0'], jumlah: 140 },
  mundur: { warna: ['#f39a3c', KUNING, '#ffffff', '#f5a3c4'], jumlah: 90 },
};

/**
 * Makes the summary for `onHasil`. 'menang' and 'kalah' are told from the side of 'maju'. A team's
 * `mvp` is the first of its list with the metres rounded, or null if the list is empty; without a
 * `raja` the name is an empty text.
 */
function hasilUntukLayanan({ pemenang, ronde, win, juara, raja, mvp, podium }: HasilRondePentoldaki): HasilPentoldaki {
  return {
    hasil: pemenang === 'maju' ? 'menang' : 'kalah',
    ...{ ronde, win, pemenang, juara },
    raja: raja?.nama ?? '',
    mvp: perTim((tim) => (mvp[tim].length > 0 ? { nama: mvp[tim][0].nama, m: Math.round(mvp[tim][0].m) } : null)),
    podiumTim: podium,
  };
}

/**
 * The aim is half a metre short of the meeting point: 11.5 for a position of 12.
 */
export const bidikGerobak = ({ kam, S }: PentasPentoldaki) => kam.potong(S.pos - 0.5);

/**
 * Tiers 1 and 2 have no entry and leave the camera alone, as does any gift outside the 'main'
 * phase.
 */
function sorot({ kam, S }: PentasPentoldaki, tingkat: number) {
  const sorotan = SOROTAN[tingkat];
  if (!sorotan || S.fase !== 'main') return;
  kam.dekat(sorotan.zoom, sorotan.lama);
  if (sorotan.guncang) kam.guncang(sorotan.guncang);
}

/** A gift begins to push. */
function mulaiAksi(
  pentas: PentasPentoldaki,
  { kind, tim, n, ikut, tingkat, khusus }: IsiGiftPentoldaki,
  lanjut = false,
) {
  const { G, S, efek, hud, suara } = pentas;
  // One follow comes as many pushes, but is one marcher more.
  if (ikut > 0) efek.mulaiAksi(FOLLOW_PENTOLDAKI[tim], Math.max(1, Math.round(ikut / S.A.followDorong)));
  // Only the rest belongs to the gift's own kind. With n = 12, `ikut` = 10 and `followDorong` = 5,
  // the follow adds two marchers and the gift two; if all of n is follow, the gift's kind adds
  // none.
  if (n > ikut) efek.mulaiAksi(kind, n - ikut, { lanjut });
  // `khusus` actions stop here: they have had their scene, but get no push sound, camera move or
  // banner.
  if (khusus) return;
  suara?.main('aksi', tingkat, { tim, kind });
  // The cinematic has already shown this gift large, so camera and banner are not used a second
  // time.
  if (lanjut || S.fase !== 'main') return;
  sorot(pentas, tingkat);
  if (tingkat !== PUNCAK) return;
  hud.besar(TEKS_RAKSASA_PENTOLDAKI[tim], G.tv, {
    lama: LAMA_SPANDUK_PENTOLDAKI.besar,
    kelas: `raksasa ${tim}`,
    prio: 2.5,
  });
}

function debu({ efek, dunia }: PentasPentoldaki, x: number, jumlah: number) {
  efek.debu(x, dunia.tinggiTanah(x), jumlah);
}

/**
 * The text starts beside the host, `tinggi` metres above the ground at the meeting point.
 */
function seru({ S, efek, dunia, barisan }: PentasPentoldaki, teks: string, tinggi: number, warna: string, uk: number) {
  efek.teks(teks, barisan.hostX(S) + 0.2, dunia.tinggiTanah(S.pos) + tinggi, warna, uk);
}

/**
 * Answers the start of the duel and each new level alike. The shake grows with the level: 0.6 at
 * level 1, 1.0 at level 3.
 */
function adu({ kam, suara }: PentasPentoldaki, { lv }: { lv: number }) {
  kam.dekat(KAMERA_PENTOLDAKI.dekat, 3);
  kam.guncang(0.4 + 0.2 * lv);
  suara?.main('adu');
}

type Jenis = KejadianPentoldaki['t'];
/**
 * Ties each event name to a handler that takes just that event's data. A name may be missing; such
 * an event still reaches the line-ups and the HUD.
 */
type Tanggapan = { [T in Jenis]?: (pentas: PentasPentoldaki, kejadian: KejadianDari<T>) => void };

const TANGGAPAN: Tanggapan = {
  gift(pentas, gift) {
    const { tim, tingkat, khusus, ev, ikut } = gift;
    // A gift that brings a follow sounds as the follow, whatever its own kind.
    const kind = ikut > 0 ? FOLLOW_PENTOLDAKI[tim] : gift.kind;
    // Likes without a follow make no sound here, just as `interaksi` keeps them silent.
    const diam = khusus && ikut === 0 && ev.endsWith('-like');
    if (!diam) pentas.suara?.main(khusus ? 'khusus' : 'gift', tingkat, { tim, kind });
    // A postponed gift is only heard now; its push begins with the `jalan` event.
    if (!gift.ditunda) mulaiAksi(pentas, gift);
  },
  jalan(pentas, gift) {
    const { tv, sinemaSelesaiT } = pentas.G;
    // If the cinematic ended at 10.0, a top-tier release at 10.4 continues it, while one at 10.7
    // gets its own camera move and banner.
    mulaiAksi(pentas, gift, gift.tingkat === PUNCAK && tv - sinemaSelesaiT < JEDA_LANJUT);
  },
  sinemaMulai({ kam, suara }, { tim }) {
    kam.guncang(0.9);
    suara?.main('sinemaNaik', PUNCAK, { tim });
    suara?.sinema(true);
  },
  sinemaDuel({ kam, suara }, { tim }) {
    kam.guncang(1.1);
    suara?.main('sinemaHantam', PUNCAK, { tim });
  },
  sinemaGabung: ({ suara }) => suara?.main('khusus'),
  sinemaSelesai({ G, kam, suara }) {
    // `jalan` compares with this time to tell whether a release belongs to the cinematic.
    G.sinemaSelesaiT = G.tv;
    kam.sinema(null);
    suara?.sinema(false);
  },
  // In place of the long scene there is only the camera move of the top tier and the gift's sound.
  sinemaSingkat(pentas, { tim }) {
    sorot(pentas, PUNCAK);
    pentas.suara?.main('gift', PUNCAK, { tim });
  },
  lompat(pentas) {
    debu(pentas, pentas.barisan.hostX(pentas.S), 5);
    pentas.suara?.main('lompat');
  },
  darat(pentas) {
    debu(pentas, pentas.barisan.hostX(pentas.S), 3);
    pentas.suara?.main('darat');
  },
  kena(pentas, { i, z, jenis }) {
    pentas.dunia.tandai(i, 'kena', pentas.G.tv);
    seru(pentas, 'Aduh!', 2.5, KUNING, 0.36);
    debu(pentas, z, 7);
    pentas.kam.guncang(0.5);
    pentas.suara?.main('kena', 1, { jenis });
  },
  lolos(pentas, { beruntun }) {
    if (beruntun >= BERUNTUN_MANTAP) seru(pentas, `Mantap ×${beruntun}`, 2.6, KUNING, 0.36);
    else seru(pentas, 'Lolos!', 2.6, '#bff4fa', 0.3);
    pentas.suara?.main('lolos');
  },
  sapu(pentas, { i, z }) {
    pentas.dunia.tandai(i, 'sapu', pentas.G.tv);
    debu(pentas, z, 4);
  },
  gabung: ({ suara }) => suara?.main('gabung'),
  raja: ({ suara }) => suara?.main('raja'),
  ronde(pentas, { ronde, tema }) {
    const { G, suara } = pentas;
    G.nyebur = false;
    // Not the event's theme: a round that was skipped would drop the sprites of the one that runs.
    muatSeniTema(pentas, pentas.S.tema);
    // Round 1 has no portal, nor has a round that begins in the first 0.2 seconds of the show,
    // such as round 5 at 0.1.
    if (ronde > 1 && G.tv > 0.2) G.portal = { t0: G.tv };
    bidikGerobak(pentas);
    suara?.tema(tema);
    suara?.tegang(false);
    if (ronde > 1) suara?.main('portal');
  },
  mulai: ({ suara }) => suara?.main('ayo'),
  aduMulai: adu,
  aduLevel: adu,
  ambang({ kam, suara }, { p }) {
    // Only a threshold at or below `HP_KRITIS` shakes the camera and sounds; higher ones pass
    // quietly.
    if (p > HP_KRITIS) return;
    kam.guncang(0.5);
    suara?.main('ambang');
  },
  akhir({ G, efek, kam }, { hasil }) {
    // The result goes out before anything is done for the show, so it does not wait for the
    // effects.
    G.onHasil?.(hasilUntukLayanan(hasil));
    efek.redam();
    kam.guncang(1);
  },
  hitung: ({ suara }) => suara?.main('hitung'),
  hasil(pentas, { hasil }) {
    // The art of the coming round is asked for while the result is still on show: after round 3,
    // that of round 4.
    muatSeniTema(pentas, pentas.S.tema, temaRondePentoldaki(hasil.ronde + 1).id);
    pentas.suara?.main(hasil.juara ? 'juara' : 'hasil');
  },
  brak({ efek, kam, dunia, suara }, { pemenang }) {
    // Confetti falls over the screen whoever wins, 140 or 90 pieces before the quality scales
    // them; the sparkles in the world are for 'maju' alone.
    efek.konfeti(kam, KONFETI[pemenang].warna, KONFETI[pemenang].jumlah);
    if (pemenang === 'maju') efek.kilauan(dunia.P + 1, dunia.hP + 2, 24, KUNING);
    kam.guncang(1.2);
    suara?.main('brak', 1, { pemenang, tim: pemenang });
  },
};

/**
 * The type parameter binds the name to its own event; with the plain union, TypeScript could not
 * match the handler to its data.
 */
function tanggapi<T extends Jenis>(pentas: PentasPentoldaki, jenis: T, kejadian: KejadianDari<T>) {
  TANGGAPAN[jenis]?.(pentas, kejadian);
}

/** What cannot be shown must not cost what comes after it; the round's result may be among that. */
export function tanganiKejadian(pentas: PentasPentoldaki, kejadian: KejadianPentoldaki) {
  // The order is line-ups, HUD, then effects and sound, and each has a `coba` of its own, so that
  // a failure in one does not take the event from the next.
  const { G, S, barisan, hud } = pentas;
  coba(() => barisan.kejadian(kejadian, G.tv));
  coba(() => hud.kejadian(kejadian, S, G.tv));
  coba(() => tanggapi(pentas, kejadian.t, kejadian));
}
