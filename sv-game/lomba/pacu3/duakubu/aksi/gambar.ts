/*
 * Turns the current pushes and holds into pictures. Each draw fills one of two reused records,
 * limits drawing to the lane where needed, and calls the function that a table gives for the
 * animal. The x that a push returns is remembered for its team: the name label uses it in the same
 * pass, the speed lines in the next. Pushes come from the `dorongan` callback and holds from
 * `catatan`, which this code only reads. A boat's pushes need two calls, 'belakang' before it and
 * 'depan' after it.
 */
import { alfaUmur } from '../../../../runtime/kanvas/dua-kubu/goresan';
import { halusSatu, jepitSatu } from '../../../../runtime/kanvas/easing';
import type { TugasPemanasan } from '../../../../runtime/kanvas/pemanasan';
import { jepit } from '../../../../shared/bersih/saring';
import { DAFTAR_TIM, perTim, type Tim, timLawan } from '../../../../shared/tim';
import { selebar } from '../../../mesin/hud/teks';
import { buatKanvasLomba, type Ctx, gambarPelatLomba, tulisTeksLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { TINGGI_PANGGUNG_LOMBA } from '../../../mesin/tetapan';
import { PALET_PACU3 as PALET } from '../../palet';
import { HEWAN_DUAKUBU_PACU3, hewanTingkatDuaKubuPacu3, type KunciHewan } from '../hewan';
import { tampakNamaDekat } from '../hud/tata-splash';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { titikPerahu, Y_BATAS_LAJUR, yPerahu } from '../lajur';
import { namaKali, potongNamaDuaKubuPacu3, TEKS_PIL } from '../teks';
import type { CatatanTahan, TahanTampil } from './catatan';
import { dorongBerang, dorongBono, dorongBuaya, dorongGajah, dorongHarimau, dorongTapir } from './dorong-besar';
import { dorongBebek, dorongPatin, dorongPompong, dorongSerindit, sedangTerbang } from './dorong-kecil';
import { batasiTinggi, gambarGarisLajuDuaKubuPacu3 } from './goresan';
import { gambarSeru } from './seru';
import { GAMBAR_TAHAN, LAMA_AWAN_TERBANG } from './tahan';
import type { Dorongan, GambarDorong, LakonDorong, LakonTahan } from './tipe';

const GAMBAR_DORONG: Readonly<Record<KunciHewan, GambarDorong>> = {
  serindit: dorongSerindit,
  patin: dorongPatin,
  bebek: dorongBebek,
  pompong: dorongPompong,
  berang: dorongBerang,
  tapir: dorongTapir,
  gajah: dorongGajah,
  buaya: dorongBuaya,
  harimau: dorongHarimau,
  bono: dorongBono,
};
/**
 * These animals are drawn before the boat, so its hull covers them; the rest go on top of it.
 */
const DI_BELAKANG: ReadonlySet<KunciHewan> = new Set(['gajah', 'harimau', 'bono']);
const PIL = { y: { mundur: 398, maju: 768 }, lama: 3, px: 17, maksW: 190 };
const LAMA_MASUK_TAHAN = 0.4;

/** Saves the context, and keeps the near lane's drawing off the far boat unless it is `bebas`. */
function mulaiDiLajur(g: Ctx, tim: Tim, bebas: boolean) {
  // Both branches save exactly once, so callers end with one `g.restore()` whichever is taken.
  if (tim === 'maju' && !bebas) batasiTinggi(g, Y_BATAS_LAJUR, TINGGI_PANGGUNG_LOMBA);
  else g.save();
}

function gambarPilPemberi(g: Ctx, D: Konteks, tim: Tim, { u, nama, n }: Dorongan, xHewan: number) {
  if (u > PIL.lama) return;
  const { T } = D;
  const teks = namaKali(potongNamaDuaKubuPacu3(nama, 16), n);
  // The text counts for at most 190 and the padding adds 22, so the label is at most 212 wide; the
  // limits below then keep its centre between 110 and 610.
  const w = Math.min(PIL.maksW, ukurTeksLomba(teks, PIL.px, 'teks')) + 22;
  const x = jepit(Math.max(60, xHewan), w / 2 + 4, 716 - w / 2);
  // Sets the opacity outright and leaves it at 1 afterwards, so any opacity the caller had set is
  // lost.
  g.globalAlpha = alfaUmur(u, PIL.lama, 0.25) * (tim === 'maju' ? tampakNamaDekat(D) : 1);
  gambarPelatLomba(g, x - w / 2, PIL.y[tim] - 14, w, 28, 14, T.P[tim].c, 2.5, T.P[tim].b);
  tulisTeksLomba(g, teks, x, PIL.y[tim], PIL.px, PALET.putih, selebar(PIL.maksW, TEKS_PIL));
  g.globalAlpha = 1;
}

/** Draws the pushes and holds that `dorongan` and `catatan` tell of. */
export function buatGambarAksi(D: Konteks, catatan: CatatanTahan, dorongan: (tim: Tim) => Readonly<Dorongan> | null) {
  const { I, S, A, T } = D;
  const dasar = { D, g: D.pentas.ctx, tim: 'maju', C: T.P.maju, u: 0, t: 0, y: 0, masuk: 1 } as const;
  // Shared by all pushes of both teams and overwritten on each draw, so a drawing function must
  // not hold on to it.
  const dorong: LakonDorong = {
    ...dasar,
    dur: 0,
    hadir: 0,
    T: 0,
    sx: 0,
    pergi: 1,
    dit: false,
    getar: 0,
    nama: '',
    foto: '',
    n: 1,
  };
  const tahan: LakonTahan = { ...dasar, pen: 'mundur', fase: 'tahan', pergiP: 0, hx: 0 };
  const xHewan = perTim<number | null>(() => null);

  // `tim` is the boat at which the scene plays, and `pemilik` the team whose colours it wears: the
  // same for a push, the holder for a hold.
  function isiLakon(lakon: LakonDorong | LakonTahan, g: Ctx, tim: Tim, pemilik: Tim, u: number) {
    lakon.g = g;
    lakon.tim = tim;
    lakon.C = T.P[pemilik];
    lakon.u = u;
    lakon.t = S.now;
    lakon.y = yPerahu(D, tim);
  }

  function lukisDorong(g: Ctx, tim: Tim, { u, hadir, dur, tk, kunci, nama, foto, n }: Dorongan): number {
    isiLakon(dorong, g, tim, tim, u);
    dorong.dur = dur;
    dorong.T = hewanTingkatDuaKubuPacu3(tk).ukuran;
    dorong.sx = titikPerahu(D, tim, 'buritanTempel').x;
    dorong.hadir = hadir;
    dorong.masuk = halusSatu(hadir / 0.35);
    // Falls from 1 to 0 over the last half second of the push; at `dur` = 4 it starts at 3.5.
    dorong.pergi = halusSatu((dur - u) / 0.5);
    dorong.dit = I.ditahan(tim);
    dorong.getar = dorong.dit ? 3 * Math.sin(40 * S.now) : 0;
    dorong.nama = nama;
    dorong.foto = foto;
    dorong.n = n;
    if (!dorong.dit && hadir > 0.3 && u < dur - 0.3) {
      // The animal's x for this frame is not known yet, so the last one serves, or a guess behind
      // the stern on the first draw.
      const x = Math.max(-60, (xHewan[tim] ?? dorong.sx - 120) - 170);
      // Higher tiers get more lines: tier 1 has 3, tier 5 has 5, and from tier 8 on there are 7.
      gambarGarisLajuDuaKubuPacu3(g, x, dorong.y - 62, 3 + Math.min(4, Math.floor(tk / 2)), S.now, dorong.C.b);
    }
    // Has to follow the filling of `dorong`, because `sedangTerbang` reads its times.
    mulaiDiLajur(g, tim, kunci === 'serindit' && sedangTerbang(dorong));
    const x = GAMBAR_DORONG[kunci](dorong);
    g.restore();
    return x;
  }

  /** `lamaPergi` is given for an animal that leaves. */
  function lukisTahan(
    g: Ctx,
    tim: Tim,
    { tingkat, penahan }: Omit<TahanTampil, 'nama' | 't0'>,
    u: number,
    lamaPergi = 0,
  ) {
    const { kunci } = hewanTingkatDuaKubuPacu3(tingkat);
    isiLakon(tahan, g, tim, penahan, u);
    tahan.pen = penahan;
    // A `lamaPergi` of 0 means that the animal still holds, which also avoids dividing by 0 for
    // `pergiP`.
    tahan.fase = lamaPergi ? 'pergi' : 'tahan';
    tahan.masuk = lamaPergi ? 1 : halusSatu(u / LAMA_MASUK_TAHAN);
    tahan.pergiP = lamaPergi ? jepitSatu(u / lamaPergi) : 0;
    tahan.hx = titikPerahu(D, tim, 'hidung').x;
    // The tiger may always cross the lane border, the elephant only during the first
    // `LAMA_AWAN_TERBANG` seconds of a hold.
    mulaiDiLajur(g, tim, kunci === 'harimau' || (kunci === 'gajah' && !lamaPergi && u < LAMA_AWAN_TERBANG));
    GAMBAR_TAHAN[kunci](tahan);
    g.restore();
  }

  /** Plays every animal through unseen, so that each of its stickers is made before the race. */
  function tugasPemanasan(): TugasPemanasan[] {
    const coret = buatKanvasLomba(8, 8);
    const tugas = (lukis: () => unknown) => () => {
      lukis();
      gambarSeru(coret);
    };
    // Makes ten tasks for each team and animal: six moments of a push, and two of a hold, both
    // staying and leaving. The moments reach each frame of the elephant: 0.1, 0.5, 0.9 and 2 give
    // four different ones. The tier is `i` + 1, so the list of animals must stay in tier order.
    return DAFTAR_TIM.flatMap((tim) =>
      HEWAN_DUAKUBU_PACU3.flatMap(({ kunci }, i) => [
        ...[0.1, 0.5, 0.9, 1.3, 2, 3.5].map((u) =>
          tugas(() => lukisDorong(coret, tim, { u, hadir: u, dur: 4, tk: i + 1, kunci, nama: '', foto: '', n: 3 })),
        ),
        ...[0.1, 0.7].flatMap((u) =>
          [0, 1].map((lamaPergi) =>
            tugas(() => lukisTahan(coret, timLawan(tim), { tingkat: i + 1, penahan: tim }, u, lamaPergi)),
          ),
        ),
      ]),
    );
  }

  return {
    tugasPemanasan,
    /** Called before the boat is drawn and after it. */
    gambarDorong(g: Ctx, tim: Tim, lapis: 'belakang' | 'depan') {
      const satu = dorongan(tim);
      if (!satu) return;
      // True in just one of the two calls, so each animal is drawn once.
      if (DI_BELAKANG.has(satu.kunci) === (lapis === 'belakang')) xHewan[tim] = lukisDorong(g, tim, satu);
      if (lapis === 'depan') gambarPilPemberi(g, D, tim, satu, xHewan[tim] ?? 0);
    },
    gambarTahan(g: Ctx, tim: Tim) {
      // Leaving animals come first, so a new holder is painted over the one it replaces.
      for (const satu of catatan.keluar) if (satu.tim === tim) lukisTahan(g, tim, satu, A.umur(satu), satu.dur);
      const { tampil } = catatan.sisi[tim];
      if (tampil) lukisTahan(g, tim, tampil, A.umur(tampil));
    },
  };
}
