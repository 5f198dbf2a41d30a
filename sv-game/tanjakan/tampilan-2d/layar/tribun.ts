// The stand in front of the road: both teams' supporters, and the crowd whose mood follows the game.
import { jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import {
  cacheKanvas,
  type Gradien,
  gambarAvatar,
  gradienTetap,
  lebarTeks,
  muatAvatar,
  NAMA_TIM,
  normalkanTim,
  RENDER_25,
  singkatNama,
} from '../../kanvas';
import type { KeadaanJoin, PerTim } from '../../tipe';
import { petakBulat } from '../dunia/coret';
import { ambilGambarP2, type Ctx, HURUF_TEKS_2D, lingkaran, salinRedup, tarikGaris, tulisTeks } from '../kuas';
import { WARNA_SISI } from '../tetapan';
import {
  BAYANG_LEMBUT,
  cetak,
  gambarGambarBayang,
  judul,
  pasangBayang,
  rentangkanP2,
  tempel,
  tulisan,
} from './cetakan';
import { type NamaTribun, namaPendukung, type PendukungTribun } from './nama-tribun';

export interface MasukanTribun {
  /**
   * Used in the wide layout, where the grass must reach up close to the road.
   */
  yJalan: number;
  /**
   * Compared by identity with the one of the frame before, so a change made inside the same object
   * would not reach the seats.
   */
  pendukung: PendukungTribun;
  /** As the service sends it: the newest member first. */
  timJoin: KeadaanJoin | null | undefined;
  /**
   * Swaps the floor's gradient for the scorched one, dims the grass and is passed on to the front
   * spectators.
   */
  kebakaran: boolean;
  /** A countdown nears its end. */
  akhir: boolean;
}

/**
 * The zero is fixed text, so the names have two digits only up to n = 9: `bernomor('pen-tegang',
 * 5)` ends with `pen-tegang-05`.
 */
const bernomor = (awalan: string, n: number) => Array.from({ length: n }, (_, i) => `${awalan}-0${i + 1}`);
const BERSORAK = bernomor('pen-sorak', 6);
const TEGANG = bernomor('pen-tegang', 5);
/**
 * gambarPenonton picks from these three lists with % 6, % 5 and % 8, so a list that changes its
 * length needs its divisor changed there too.
 */
const WARGA = ['pn-sekolah', 'pn-ibu', 'pn-bapak', 'pn-gadis', 'pn-caping', 'pn-kakek', 'pn-anak2', 'pn-bola'];

/**
 * Shares of the canvas, but for `tribun` and `orang`. A front spectator is [x, height in `orang`].
 */
const TATA = {
  tegak: {
    garis: 0.775,
    pagar: 0.55,
    tribun: 293,
    barikade: 0.905,
    regang: 1.6,
    ubin: 1,
    ban: 0.5,
    kerucut: 0.62,
    orang: 50,
    depan: [
      [0.44, 2.9],
      [0.52, 2.7],
      [0.6, 2.55],
      [0.36, 2.5],
    ],
  },
  datar: {
    garis: 0.8,
    pagar: 0.3,
    tribun: 260,
    barikade: 0.9,
    regang: 1.2,
    // Grass and barricade in one piece would be so tall that they hid the wheels and the names.
    ubin: 2,
    ban: 0.3,
    kerucut: 0.42,
    orang: 46,
    depan: [
      [0.45, 2.3],
      [0.52, 2.2],
      [0.58, 2.1],
      [0.39, 2],
    ],
  },
} as const;

/**
 * The letters' colour, then that of their outline.
 */
const HURUF_PAPAN = { maju: ['#8DF0A0', '#0E4A22'], mundur: ['#E3B8FF', '#3A0E5C'] } as const;
const MASSA = { maju: 'dp-massa-maju', mundur: 'dp-massa-mundur' };
/** Sizes at scale 1. */
const AVATAR = 66;
/**
 * With the avatar's 66 it makes a step of 75, which leaves 1 px between neighbouring name plates
 * of 74.
 */
const SELA = 9;
/** `huruf` is the size of a short name, and the smallest that can be read on a phone. */
const PLAT = { w: 74, h: 28, huruf: [18, 14.5] } as const;
const LEBAR_PAPAN = 173;

/**
 * The gradient spans y from 0 to 1 and isiKeBawah stretches that unit to the height it needs, so
 * the same gradient serves any canvas size.
 */
const gradienTurun = (atas: string, bawah: string) =>
  gradienTetap(
    (ctx) => ctx.createLinearGradient(0, 0, 0, 1),
    [
      [0, atas],
      [1, bawah],
    ],
  );
const LANTAI = gradienTurun('#7FCB4A', '#2F9440');
const LANTAI_HANGUS = gradienTurun('#96763A', '#5E4226');
const TEDUH = gradienTurun('rgba(0,0,0,0)', 'rgba(0,0,0,0.5)');

/** A gradient from `atas` to the canvas's bottom, filled from `mulai` on and far enough for a shaking screen. */
function isiKeBawah(ctx: Ctx, gradien: Gradien, atas: number, mulai: number) {
  const tinggi = RENDER_25.H - atas;
  ctx.save();
  // Maps y = 0 to `atas` and y = 1 to the canvas's bottom. With H 1000, `atas` 800 and `mulai` 808
  // the fill runs from 0.04 to 1.14, which is 808 to 1028 px.
  ctx.transform(1, 0, 0, tinggi, 0, atas);
  ctx.fillStyle = gradien(ctx);
  ctx.fillRect(-20, (mulai - atas) / tinggi, RENDER_25.W + 40, 1.1);
  ctx.restore();
}

/** A picture of this width, standing on `bawah`. */
function dirikan(ctx: Ctx, nama: string, x: number, bawah: number, lebar: number, regang = 1) {
  const gambar = ambilGambarP2(nama);
  if (!gambar) return;
  // The height follows from the picture's proportions, and `regang` stretches it alone: a 200 by
  // 100 picture drawn 400 wide with 1.2 becomes 240 tall.
  const tinggi = (regang * lebar * gambar.height) / gambar.width;
  ctx.drawImage(gambar, x, bawah - tinggi, lebar, tinggi);
}

/**
 * Every value that changes the look must be an argument here, since a print is kept for its
 * arguments. The disc behind the avatar is painted between save and restore, so that its shadow
 * settings end before the avatar is drawn.
 */
const cetakanAvatar = cacheKanvas((nama, av: string, tim: Tim, F: number) => {
  const r = (AVATAR * F) / 2;
  return cetak(2 * r, 2 * r, (ctx) => {
    ctx.save();
    pasangBayang(ctx, BAYANG_LEMBUT);
    jalurLingkaran(ctx, r, r, r + 2 * F);
    ctx.fill();
    ctx.restore();
    gambarAvatar(ctx, nama, av, r, r, r, { tebal: 4 * F, garis: WARNA_SISI[tim].isi });
  });
});

// The last argument of these two has them painted anew when their picture has come.
const cetakanPlat = cacheKanvas((nama, F: number, _bergambar: boolean) => {
  const w = PLAT.w * F;
  const h = PLAT.h * F;
  return cetak(w, h, (ctx) => {
    // The white base keeps the dark name legible while the plate's picture is not there.
    petakBulat(ctx, 0, 0, w, h, 6 * F, '#FFFFFF');
    rentangkanP2(ctx, 'hud-plat-nama', 0, 0, w, h);
    // In no skin's manner: its dark outline would turn these dark letters into a blot.
    const huruf = (px: number) => `bold ${px}px ${HURUF_TEKS_2D}`;
    const [besar, terkecil] = PLAT.huruf;
    const ruang = 0.9 * w;
    // 1 when the name fits at the large size, else the factor that makes it fit. At scale 1 the
    // room is 66.6: a name 80 wide gets 0.83 and thus about 15 px, one 100 wide would get 12 and
    // is held at 14.5.
    const muat = ruang / Math.max(ruang, lebarTeks(ctx, nama, huruf(besar * F)));
    ctx.font = huruf(Math.max(terkecil, besar * muat) * F);
    ctx.textAlign = 'center';
    ctx.textBaseline = 'middle';
    ctx.fillStyle = '#16161A';
    // A name held at the smallest size can still be too wide, so it is shortened here, measured in
    // the font that was just set.
    ctx.fillText(singkatNama(ctx, nama, ctx.font, ruang), w / 2, 0.54 * h);
  });
});

const cetakanPapan = cacheKanvas((nama, tim: Tim, F: number, _bergambar: boolean) => {
  const w = LEBAR_PAPAN * F;
  const h = 0.26 * w;
  const [warna, garis] = HURUF_PAPAN[tim];
  return cetak(w, h, (ctx) => {
    // Drawn before the board, which then covers their lower ends.
    for (const x of [0.16 * w, 0.84 * w]) tarikGaris(ctx, x, -16 * F, x, 2, 'rgba(70,60,50,0.95)', 2);
    ctx.save();
    pasangBayang(ctx, BAYANG_LEMBUT);
    if (!rentangkanP2(ctx, 'hud-papan-kayu', 0, 0, w, h)) petakBulat(ctx, 0, 0, w, h, 6, '#9B6B3A');
    ctx.restore();
    tulisTeks(ctx, nama, w / 2, 0.54 * h, 0.56 * h, warna, judul(garis, 0.12 * h, 0.86 * w));
  });
});

/** On a team's empty seats: how a comment joins it. The words are the streamer's, once the service has sent them. */
function ajakan(tim: Tim, cara: KeadaanJoin['cara']): string {
  // Only an explicit false silences the hint; while the service has sent nothing, it shows with
  // the team's own key as the word.
  if (cara?.komentar === false) return '';
  return `ketik "${(tim === 'maju' ? cara?.kataMaju : cara?.kataMundur) || tim}"`;
}

/**
 * Keeps the stand's state between frames. `pemicu` raises the timers when something happens in the
 * game; `gambar` lowers them by `dt`, refreshes the names and paints. It should therefore run once
 * per frame, as a second call would use up the time twice.
 */
export function buatTribun() {
  /** Seconds left of the crowd's jumping and of each team's cheering; `tegang` is 0 or 1. */
  const st = { lompat: 0, sorak: { maju: 0, mundur: 0 }, tegang: 0 };
  const nama: PerTim<NamaTribun> = { maju: { tampil: [], lain: 0 }, mundur: { tampil: [], lain: 0 } };
  // The records from which `nama` was last worked out; segarkanNama compares new ones against
  // them.
  let dariPendukung: PendukungTribun;
  let dariJoin: MasukanTribun['timJoin'];

  const pemicu = {
    sorak(tim: string, detik = 1.6) {
      const sisi = normalkanTim(tim);
      // The longer time wins and times do not add up: with 1 s left, a new cheer of 1.6 gives 1.6
      // and not 2.6, and a short one cannot cut a long one off.
      st.sorak[sisi] = Math.max(st.sorak[sisi], detik);
    },
    lompat(detik = 2.4) {
      st.lompat = Math.max(st.lompat, detik);
    },
  };

  /** Every message replaces its record as a whole. */
  function segarkanNama({ pendukung, timJoin }: MasukanTribun) {
    // Identity is enough to notice news, and it spares working out the names in every frame.
    if (pendukung === dariPendukung && timJoin === dariJoin) return;
    dariPendukung = pendukung;
    dariJoin = timJoin;
    for (const tim of DAFTAR_TIM) {
      // Turns the list to oldest first. toReversed makes a copy, where reverse would turn the
      // service's own array round in place.
      const anggota = { n: timJoin?.[tim]?.n, akhir: timJoin?.[tim]?.akhir?.toReversed() };
      nama[tim] = namaPendukung(pendukung, { [tim]: anggota }, tim);
    }
  }

  function gambarKursi(ctx: Ctx, tim: Tim, tengah: number, y: number, F: number) {
    const { tampil, lain } = nama[tim];
    // The "+n" disc takes up a seat of its own, so the row stays centred with it.
    const kursi = tampil.length + (lain > 0 ? 1 : 0);
    if (!kursi) {
      const huruf = tulisan('#2A1A12', 0, TATA[RENDER_25.arah].tribun * F);
      return tulisTeks(ctx, ajakan(tim, dariJoin?.cara), tengah, y, 18 * F, '#FFF4D6', huruf);
    }
    const t = RENDER_25.waktu;
    const k = AVATAR * F;
    const langkah = k + SELA * F;
    // Centre of the first seat: three seats at scale 1 around 500 stand at 425, 500 and 575.
    let x = tengah - ((kursi - 1) * langkah) / 2;
    for (let i = 0; i < tampil.length; i++, x += langkah) {
      const { nama: orang, av } = tampil[i];
      // While cheering, the absolute sine lets them bounce upwards only, by up to 10 px at scale
      // 1; at rest they sway by 1.2. The share of `i` keeps neighbours out of step.
      const angguk = st.sorak[tim] > 0 ? Math.abs(Math.sin(9 * t + 1.3 * i)) * 10 * F : 1.2 * Math.sin(1.6 * t + i);
      // The address goes into the print's arguments once muatAvatar has the picture, so its
      // arrival asks for a new print instead of the one made without it.
      tempel(ctx, cetakanAvatar(orang, muatAvatar(av) ? av : '', tim, F), x - k / 2, y - angguk - k / 2);
      tempel(ctx, cetakanPlat(orang, F, ambilGambarP2('hud-plat-nama') !== null), x - (PLAT.w * F) / 2, y + 0.58 * k);
    }
    // From here on `x` is the seat after the last avatar, where the loop left it.
    if (lain <= 0) return;
    const { isi, gelap } = WARNA_SISI[tim];
    lingkaran(ctx, x, y, k / 2 + 3 * F, '#FFFFFF');
    lingkaran(ctx, x, y, k / 2 - 1, isi);
    tulisTeks(ctx, `+${Math.min(999, Math.round(lain))}`, x, y, 0.42 * k, '#FFFFFF', judul(gelap, 4 * F, 0.92 * k));
  }

  function gambarTribun(ctx: Ctx, tim: Tim, x: number, garis: number, lebar: number, F: number) {
    const gambar = ambilGambarP2('dp-tribun');
    // Without the picture 0.3 stands in for its proportions, so the seats and the board already
    // have their place.
    const tinggi = lebar * (gambar ? gambar.height / gambar.width : 0.3);
    gambarGambarBayang(ctx, 'dp-tribun', x, garis - tinggi, lebar, tinggi);
    const y = garis - tinggi + 0.15 * AVATAR * F;
    gambarKursi(ctx, tim, x + lebar / 2, y, F);
    const papan = cetakanPapan(NAMA_TIM[tim], tim, F, ambilGambarP2('hud-papan-kayu') !== null);
    // On a wide screen the panel of the team's gifts comes down to the outer end of the stand.
    const geser = RENDER_25.arah === 'tegak' ? 0.5 : Number(tim === 'maju');
    // Upright the board is centred: 293 - 173 leaves 60 on either side. Wide, `maju` has it at its
    // right end and `mundur` at its left, both towards the middle. Its lower edge stays 10 px
    // above the avatars at scale 1.
    tempel(ctx, papan, x + geser * (lebar - LEBAR_PAPAN * F), y - (AVATAR / 2 + 0.26 * LEBAR_PAPAN + 10) * F);
  }

  function gambarPenonton(ctx: Ctx, x: number, y: number, tinggi: number, k: number, hangus: boolean) {
    const melompat = st.lompat > 0;
    // Jumping outranks tension. Spectator 1 is `pen-sorak-02` when jumping, `pen-tegang-02` when
    // tense and `pn-gadis` otherwise.
    const pilihan = melompat ? BERSORAK[k % 6] : st.tegang ? TEGANG[k % 5] : WARGA[(k + 2) % 8];
    const ada = ambilGambarP2(pilihan) !== null;
    // When the wanted picture is not there, one of the townsfolk takes the place, so the spot does
    // not go empty for a mood's sake.
    const sprite = ada ? pilihan : WARGA[k % 8];
    const gambar = ambilGambarP2(sprite);
    if (!gambar) return;
    const lebar = (tinggi * gambar.width) / gambar.height;
    const naik = melompat ? Math.abs(Math.sin(8 * RENDER_25.waktu + 1.7 * k)) * tinggi * 0.09 : 0;
    ctx.save();
    // Puts the origin between the feet, so the mirroring of odd spectators turns them on the spot.
    ctx.transform(ada && k % 2 ? -1 : 1, 0, 0, 1, x, y - naik);
    gambarGambarBayang(ctx, sprite, -lebar / 2, -tinggi, lebar, tinggi, BAYANG_LEMBUT, hangus);
    ctx.restore();
  }

  function gambarRumput(ctx: Ctx, { yJalan, kebakaran }: MasukanTribun, atas: number, F: number) {
    const { W, arah } = RENDER_25;
    const rumput = ambilGambarP2('dp-rumput-depan');
    if (rumput) {
      const bawah = atas + 14 * F;
      const { ubin } = TATA[arah];
      const lebar = (1.04 * W) / ubin;
      const asli = (lebar * rumput.height) / rumput.width;
      // Wide, the grass is stretched if need be until its top is no lower than 6 px, at scale 1,
      // under the road's line; upright it keeps its proportions.
      const tinggi = arah === 'datar' ? Math.max(asli, bawah - yJalan - 6 * F) : asli;
      const gambar = kebakaran ? salinRedup(rumput, 0.55, 0, 0.4) : rumput;
      // The tiles together span 1.04 of the width, from -0.02 to 1.02, and the extra pixel laps
      // over the seam between two of them.
      for (let i = 0; i < ubin; i++) ctx.drawImage(gambar, i * lebar - 0.02 * W, bawah - tinggi, lebar + 1, tinggi);
    }
    // Begins 6 px above the grass picture's lower edge, at scale 1, and so covers that edge.
    isiKeBawah(ctx, kebakaran ? LANTAI_HANGUS : LANTAI, atas, atas + 8 * F);
  }

  function gambar(ctx: Ctx, masukan: MasukanTribun, dt: number) {
    // The timers stop at zero; below it, an old deficit in one of them could cancel the other in
    // the sum that makes the crowds hop.
    st.lompat = Math.max(0, st.lompat - dt);
    for (const tim of DAFTAR_TIM) st.sorak[tim] = Math.max(0, st.sorak[tim] - dt);
    st.tegang = masukan.akhir ? 1 : 0;
    segarkanNama(masukan);

    const { W, H, arah, kualitas } = RENDER_25;
    const tata = TATA[arah];
    // Sizes are made for 720 px, across when upright and down when wide, where they are a further
    // 0.86 smaller.
    const F = arah === 'tegak' ? W / 720 : (H / 720) * 0.86;
    const garis = tata.garis * H;
    gambarRumput(ctx, masukan, garis - 20 * F, F);
    dirikan(ctx, 'dp-pagar-bambu', 0, garis + 34 * F, tata.pagar * W);
    ctx.save();
    // Mirrors the canvas about its middle, so the same call puts the second fence against the
    // right edge.
    ctx.transform(-1, 0, 0, 1, W, 0);
    dirikan(ctx, 'dp-pagar-bambu', 0, garis + 34 * F, tata.pagar * W);
    ctx.restore();

    const lebar = tata.tribun * F;
    gambarTribun(ctx, 'maju', 0.03 * W, garis, lebar, F);
    gambarTribun(ctx, 'mundur', 0.97 * W - lebar, garis, lebar, F);

    // The common foot line of the barricade, from which the crowds and the front spectators are
    // placed as well.
    const kaki = tata.barikade * H;
    // Each team's crowd stands behind the barricade, and hops when its team cheers.
    const massa = W / 2 / tata.ubin;
    // The order in DAFTAR_TIM decides the side: the first team's crowd ends at the middle, the
    // second's begins there.
    for (let i = 0; i < 2; i++) {
      const tim = DAFTAR_TIM[i];
      const naik = st.lompat + st.sorak[tim] > 0 ? 12 * Math.abs(Math.sin(8 * RENDER_25.waktu + i)) : 0;
      dirikan(ctx, MASSA[tim], W / 2 + (i - 1) * massa, kaki - (44 + naik) * F, massa);
    }
    // Painted after the crowds, so that it hides their lower parts.
    for (let i = 0; i < tata.ubin; i++)
      dirikan(ctx, 'dp-barikade', (i * W) / tata.ubin, kaki, W / tata.ubin, tata.regang);
    // `depan` holds four places, so the count must not exceed 4; low quality takes the first two.
    for (let k = 0; k < (kualitas === 'rendah' ? 2 : 4); k++) {
      const tempat = tata.depan[k];
      // Upright at scale 1 the first one is 2.9 * 50 * 1.3 = 188.5 px tall.
      gambarPenonton(ctx, tempat[0] * W, kaki - 4 * F, tempat[1] * tata.orang * F * 1.3, k, masukan.kebakaran);
    }
    dirikan(ctx, 'dp-ban-merah', 0.02 * W, H - 2, tata.ban * W);
    dirikan(ctx, 'dp-kerucut', 0.3 * W, H, tata.kerucut * W);
    // Comes last, so that the shade over the bottom fifth also lies on the spectators, the tyres
    // and the cone.
    isiKeBawah(ctx, TEDUH, 0.8 * H, 0.8 * H);
  }

  return { gambar, pemicu, st };
}
