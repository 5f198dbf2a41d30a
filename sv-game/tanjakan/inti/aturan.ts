/*
 * Builds the function that applies a settings message to the running game. Each value is checked
 * for its type and, for most numbers, clamped before it is written to S.aturan or handed to the
 * part concerned. Changes of road length, coin metres or wall strength also convert the walls in
 * play, so that a round keeps its standing. The wall strength comes after the other two because it
 * is multiplied by the scale they leave in G.FISIK.
 */
import { jepit, keRekam } from '../../shared/bersih/saring';
import { AKSI_TANJAKAN, GOLONGAN_TIM, JENIS_LIKE } from '../../shared/tanjakan/tabel';
import type { AduKuat, AturanInti, KaitTampilan, PapanPendorong, PesanAtur, RuangInti } from '../tipe';
import type { AlurRonde } from './ronde';
import type { PenghitungWin } from './win';

type KolomAngka = Exclude<keyof AturanInti, 'finish'>;

/** Rules that are only clamped. */
const RENTANG: Partial<Record<KolomAngka, readonly [min: number, maks: number]>> = {
  tahanFinish: [3, 60],
  jedaHasil: [5, 20],
  lajuMaks: [20, 200],
  kmjMaks: [80, 600],
};

export interface BagianAturan {
  G: RuangInti;
  L: KaitTampilan;
  adu: AduKuat;
  papan: PapanPendorong;
  alur: AlurRonde;
  win: PenghitungWin;
}

const golongan = (nilai: unknown) => GOLONGAN_TIM.find((g) => g === nilai);

/** Takes in rule changes while the game runs. What a message leaves out stays as it is. */
export function buatPengatur({ G, L, adu, papan, alur, win }: BagianAturan) {
  const { S } = G;
  // The same object as S.aturan, so writing here changes the rules in force. Replacing S.aturan
  // later would cut this link.
  const { aturan } = S;

  /** Carries the running round over to another metre scale. */
  function ubahSkala(lama: number) {
    // G.FISIK must hold the new scale by now. From 2 to 3, a wall with 40 of 100 left becomes 60
    // of 150.
    const kali = G.FISIK / lama;
    if (S.fase !== 'siap') {
      S.hp *= kali;
      S.hpMax *= kali;
      return;
    }
    // Before the start the wall is simply set full again; pushes already there are converted,
    // except likes, which keep their metres.
    for (const p of S.pushes) if (!JENIS_LIKE.has(p.kind)) p.m *= kali;
    S.hp = S.hpMax = aturan.hpTembok * G.FISIK;
  }

  function aturPanjang(panjang: number) {
    aturan.panjangArena = panjang;
    // A running round keeps its road.
    if (S.fase !== 'siap' || !G.track || G.track.panjang === panjang) return;
    // Read before the road is laid, because ubahSkala compares it with the value of G.FISIK
    // afterwards.
    const lama = G.FISIK;
    alur.pasangLintasan();
    ubahSkala(lama);
  }

  function aturMeterKoin(meter: number) {
    if (meter === aturan.meterKoin) return;
    aturan.meterKoin = meter;
    // Without a road there is no length to work out a scale from, so only the rule is stored.
    if (!G.track) return;
    const lama = G.FISIK;
    G.FISIK = alur.hitungSkala(G.track.panjang);
    ubahSkala(lama);
  }

  function aturTembok(hp: number) {
    if (hp === aturan.hpTembok) return;
    aturan.hpTembok = hp;
    const maks = hp * G.FISIK;
    // Keeps the share that is left: 50 of 100 becomes 150 of 300. A broken wall, or one without a
    // maximum, keeps its hp.
    if (!S.jebol && S.hpMax > 0) S.hp = (S.hp / S.hpMax) * maks;
    S.hpMax = maks;
  }

  function aturFinish(finish: unknown) {
    if (typeof finish !== 'string' || finish === aturan.finish) return;
    aturan.finish = finish;
    if (G.track) L.finish?.(alur.gayaFinish());
  }

  function aturTim(tim: unknown, likeTim: unknown) {
    for (const [kind, g] of Object.entries(keRekam(tim))) {
      const baru = golongan(g);
      // Unknown teams, and kinds whose team is fixed, are passed over.
      if (baru && AKSI_TANJAKAN[kind]?.timBisaDiatur) G.tim[kind] = baru;
    }
    G.tim.like = golongan(likeTim) ?? G.tim.like;
  }

  return function atur({ aturan: masuk, tim }: PesanAtur) {
    const a = keRekam(masuk);
    // Missing values, numeric text, NaN and infinity all count as left out, so the old rule stays.
    const saatAngka = (kunci: string, pakai: (nilai: number) => void) => {
      const nilai = a[kunci];
      if (typeof nilai === 'number' && Number.isFinite(nilai)) pakai(nilai);
    };

    aturTim(tim, a.likeTim);
    for (const kunci in RENTANG) {
      const kolom = kunci as KolomAngka;
      const [min, maks] = RENTANG[kolom] ?? [0, 0];
      saatAngka(kolom, (n) => {
        aturan[kolom] = jepit(n, min, maks);
      });
    }
    adu.atur(a);
    if (typeof a.sinematik === 'boolean') L.sinematik?.(a.sinematik);
    saatAngka('panjangArena', (n) => aturPanjang(jepit(n, 1000, 10_000)));
    // Zero or less turns this into 0, while any positive value becomes at least 1: 0.4 gives 1.
    saatAngka('meterKoin', (n) => aturMeterKoin(n > 0 ? jepit(n, 1, 10_000) : 0));
    saatAngka('meterLike', (n) => {
      aturan.meterLike = n > 0 ? jepit(n, 0.5, 500) : 0;
    });
    // Unlike the two rules above, zero or less is ignored here and the old limit stays.
    saatAngka('likeMaksKoin', (n) => {
      if (n > 0) aturan.likeMaksKoin = jepit(n, 0.1, 100);
    });
    saatAngka('targetWin', (n) => {
      // Rounded first, so 2.6 becomes 3; the wins so far are then checked against the new target
      // straight away.
      aturan.targetWin = jepit(Math.round(n), 0, 9999);
      win.periksaTarget(true);
    });
    papan.atur(a.papanLive);
    if (a.suara) G.suara?.atur(a.suara);
    if (typeof a.mobil === 'string') L.mobil?.(a.mobil);
    aturFinish(a.finish);
    saatAngka('hpTembok', (n) => aturTembok(jepit(n, 100, 100_000)));
    // Stored as it comes; the win layers read it through detikAkhir.
    saatAngka('akhirDetik', (n) => {
      aturan.akhirDetik = n;
    });
  };
}
