/*
 * Builds the state of a race, derives places and rankings from it, and passes the results on to
 * the HUD. The state is one shared record that the helpers read afresh at each call, so nothing
 * derived is kept here. A refresh of the HUD gathers the race figures, both teams and the current
 * duel in one go, while wins and rules go out through small functions that keep the other holders
 * in step.
 */
import { buatPeta } from '../../../runtime/keadaan/jepit';
import { type AturanPacu, DAFTAR_SISI_PACU, type SisiPacu } from '../../../shared/pacu';
import { perSisi, ringkasAdu, teratasAdu } from '../../bersama/adu';
import { type Sumbangan, tigaTeratas } from '../../bersama/peringkat';
import { JARAK_LAJUR_PACU, LAMA_INTRO_PACU } from '../tetapan';
import type { KeadaanLombaPacu, KonteksLomba, MvpPacu, PerSisi } from './tipe';

export const tiapSisi = <T>(isi: (g: SisiPacu) => T): PerSisi<T> => perSisi(DAFTAR_SISI_PACU, isi);

export const lamaIntro = ({ sinematik }: AturanPacu): number => (sinematik === 'penuh' ? LAMA_INTRO_PACU : 0);

/** The fields that every race begins with anew. */
export const awalLomba = (s: AturanPacu) =>
  ({
    fase: 'siap',
    ...{ posK: 0, posL: 0, rata: 0, gap: 0, lajuK: 0, lajuL: 0, pos: 0, waktu: 0, kemudi: 0, aduJeda: 0, salipJeda: 0 },
    ...{ selamat: false, finis100: false, juara: false },
    panjang: s.panjang,
    siapT: s.hitungMulai,
    introT: lamaIntro(s),
    hasil: '',
    pemimpin: '',
    dataHasil: null,
    adu: null,
    mvp: tiapSisi(() => buatPeta<Sumbangan>()),
    dorong: tiapSisi(() => 0),
  }) satisfies Partial<KeadaanLombaPacu>;

/**
 * What is added here lasts beyond one race, such as the round and the wins, so it stays out of
 * awalLomba, which would set it back.
 */
export const keadaanAwal = (s: AturanPacu, win: number): KeadaanLombaPacu => ({
  ...awalLomba(s),
  ...{ ronde: 1, win, winSebelum: 0, hasilT: 0, tabrakT: 0, guncang: 0, diterapkan: 0, masuk: 0, jeda: false },
});

export const xPerahu = (S: KeadaanLombaPacu, g: SisiPacu): number =>
  g === 'kawan' ? S.kemudi - JARAK_LAJUR_PACU : JARAK_LAJUR_PACU;
/**
 * Boats travel towards negative z: after 120 metres the bow is at -120.
 */
export const zHaluan = (S: KeadaanLombaPacu, g: SisiPacu): number => -(g === 'kawan' ? S.posK : S.posL);
/** A tie is Kawan's. */
export const terdepan = (S: KeadaanLombaPacu): SisiPacu => (S.gap >= 0 ? 'kawan' : 'lawan');

export const gayaSpanduk = (g: SisiPacu): string => (g === 'kawan' ? 'panggil ' : 'panggil l');

export const mvpSisi = ({ S, regu }: KonteksLomba, g: SisiPacu): MvpPacu[] =>
  tigaTeratas(S.mvp[g], ({ m }) => m).map((nama) => {
    const { m, av = '' } = S.mvp[g][nama];
    // The supporter list drops members when it is too full, so a giver in the ranking may be
    // unknown there and then counts as level 1.
    return { nama, m, av, lv: regu.orang(g, nama)?.lv ?? 1 };
  });

export function tampilkanAdu({ S: { adu }, hud }: Pick<KonteksLomba, 'S' | 'hud'>): void {
  if (!adu) return;
  const { kawan, lawan, top } = adu;
  hud.adu({ ...ringkasAdu(adu), kawan, lawan, topKawan: teratasAdu(top.kawan), topLawan: teratasAdu(top.lawan) });
}

export function segarkanHud(K: KonteksLomba): void {
  const { S, s, panggil } = K;
  const { fase, ronde, waktu, win, posK, posL, gap, rata } = S;
  // Uses the speed from the rules, not the boats' own: with 1000 metres of road, 400 done and a
  // speed of 5, 120 seconds are left. Past the finish it stays at 0.
  const sisa = Math.max(0, (S.panjang - rata) / s.laju);
  K.hud.update({
    ...{ fase, ronde, waktu, win, posK, posL, gap, rata },
    sisa,
    target: s.targetWin,
    panjang: S.panjang,
    kesulitan: s.kesulitan,
    tenaga: K.irama.I.tenaga,
    tim: tiapSisi((g) => ({
      dorong: S.dorong[g],
      top: mvpSisi(K, g),
      meter: s.panggil ? { isi: panggil.isi(g), target: panggil.target() } : { isi: 0, target: 0 },
    })),
  });
  // Beside the race's clock, which tells full seconds as well.
  const unggul = S.pemimpin || terdepan(S);
  // The call goes to the side that trails. It is made at every refresh, with 0 seconds while no
  // rescue is on.
  K.hud.selamatkan(unggul === 'kawan' ? 'lawan' : 'kawan', S.selamat && fase === 'main' ? Math.floor(sisa) : 0);
  tampilkanAdu(K);
}

export function tulisWin({ S, win }: KonteksLomba, nilai: number): void {
  S.win = nilai;
  win.tulis(nilai);
}

/** Hands the rules in force to the parts that keep their own copy. */
export function sebarkanAturan({ s, irama, panggil, hud }: KonteksLomba): void {
  irama.atur(s);
  // A new target leaves the coins already in the meter, and a target of 0 keeps the former one.
  panggil.atur(s.panggilTarget);
  hud.sinema.atur(s.sinematik);
}
