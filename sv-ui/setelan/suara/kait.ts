import { useEffect, useMemo, useState } from 'react';
import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { cleanSetelanSuara, type GantiSuara, KATALOG_SUARA, type SetelanSuara } from '../../../sv-game/shared/suara';
import { samaIsi } from '../../inti/dasar/banding';
import { POLA_KUNCI_SUARA, urlMedia } from '../../inti/dokumen/media';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { pakaiKeadaan } from '../../inti/toko';
import { alamatGame } from '../jendela/kendali';
import { pakaiVersiTampilan } from '../tanjakan/versi';
import { pakaiSetelanGame, ubahSetelanGame } from '../toko';
import { isiSuaraBawaan, pakaiSuaraBawaan, urlSuaraBawaan } from './bawaan/klien';
import { pakaiContoh } from './contoh';
import { pilihDeskriptor, TABEL_SUARA_GAME } from './katalog';
import type { BarisSuara, KelompokSuara, LangkahSuara } from './katalog/bentuk';
import { ambilPemutar, aturSemuaPemutar, cobaLangkah, siapkanPemutar } from './pemutar';
import { putarPratinjau } from './pemutar/berkas';
import { teksStatusSuara } from './teks';

/** The stored settings keep no loudness for the countdown of the 3D view. */
const TANPA_SETELAN = ['hitung', 'gas'];

/** Whether the shared engine plays it once, so that any other such sound or a file can take its place. */
export const suaraSekali = (kunci: string): boolean => Object.hasOwn(KATALOG_SUARA, kunci);

type Ganti = NonNullable<SetelanSuara['ganti']>;

/** What a game's own settings replace. */
export function gantiBawaan(id: string): Ganti {
  const { aturan } = keRekam(ambilDefinisiGame(id)?.setelanBawaan());
  return cleanSetelanSuara(keRekam(aturan).suara).ganti ?? {};
}

/** Whether the streamer has replaced a sound; `bawaan` is what the game's own settings replace. */
const gantiSendiri = (kunci: string, ganti: Ganti, bawaan: Ganti): boolean =>
  Object.hasOwn(ganti, kunci) && !samaIsi(ganti[kunci], bawaan[kunci]);

/** How many of these sounds the streamer has replaced. */
export const hitungDiganti = (baris: readonly BarisSuara[], ganti: Ganti, bawaan: Ganti): number =>
  baris.filter(([kunci]) => gantiSendiri(kunci, ganti, bawaan)).length;

/** What stands behind a row's sound. Another sound that the game itself chose is no replacement of the streamer's. */
export function statusSuara(
  [kunci, , ket]: BarisSuara,
  ganti: Ganti,
  bawaan: Ganti,
  namaKunci: (kunci: string) => string,
  bawaanBaru?: { n: string } | null,
): string {
  const kini = ambilMilik(ganti, kunci);
  return kini?.s === 'lain' && !gantiSendiri(kunci, ganti, bawaan)
    ? teksStatusSuara({ ...kini, s: 'bawaan' }, namaKunci(kini.k ?? ''), namaKunci)
    : teksStatusSuara(kini, ket, namaKunci, bawaanBaru);
}

/** What the desktop's and the phone's sound page of a game show and do. */
export function pakaiSetelanSuara({ id }: InfoGame) {
  const t = pakaiSetelanGame(id);
  const aturan = keRekam(t.data?.aturan);
  const SG = pilihDeskriptor(id, pakaiVersiTampilan(), aturan.versi);
  const vol: Required<Omit<SetelanSuara, 'ganti'>> & SetelanSuara = {
    penonton: 2,
    suasana: 1,
    ...cleanSetelanSuara(aturan.suara),
  };
  const ganti = vol.ganti ?? {};
  const milikGame = useMemo(() => gantiBawaan(id), [id]);
  const semua = SG.kelompok.flatMap(({ isi }) => isi);
  const berkasGame = SG.ganti === 'file';
  const admin = pakaiKeadaan(({ me }) => Boolean(me?.admin));
  const adaBawaan = Object.hasOwn(TABEL_SUARA_GAME, id);
  const bawaan = pakaiSuaraBawaan(adaBawaan ? id : '');
  const isiB = isiSuaraBawaan(bawaan);
  const [buka, setBuka] = useState('');
  const siapkan = () => siapkanPemutar(vol, SG);

  useEffect(() => aturSemuaPemutar(vol));
  useEffect(() => {
    if (SG.pemutar) ambilPemutar(SG.pemutar).sumber(alamatGame());
  }, [SG.pemutar]);

  function ubahSuara(ubah: (suara: SetelanSuara) => Partial<SetelanSuara>) {
    ubahSetelanGame((dokumen) => {
      const suara = cleanSetelanSuara(keRekam(dokumen.aturan).suara);
      Object.assign(dokumen.aturan, { suara: { ...suara, ...ubah(suara) } });
      return dokumen;
    }, id);
  }

  function ubahGanti(kunci: string, nilai: GantiSuara | null) {
    ubahSuara(({ ganti: { [kunci]: _, ...lain } = {} }) => ({ ganti: nilai ? { ...lain, [kunci]: nilai } : lain }));
  }

  /** Another source at the loudness that is set by then: an upload takes its time. */
  const gantiSumber = (kunci: string, sumber: GantiSuara) =>
    ubahSuara(({ ganti }) => ({ ganti: { ...ganti, [kunci]: { ...sumber, v: ambilMilik(ganti ?? {}, kunci)?.v } } }));

  const coba = (langkah: LangkahSuara) => void cobaLangkah(siapkan(), langkah);
  const cariBaris = (kunci: string) => semua.find(([satu]) => satu === kunci);
  const namaKunci = (kunci: string) => cariBaris(kunci)?.[1] ?? kunci;

  /** The service's default, unless the streamer has chosen a sound of their own. */
  function bawaanDari(kunci: string) {
    const sumber = ambilMilik(ganti, kunci)?.s;
    return sumber === 'file' || sumber === 'lain' ? null : (ambilMilik(isiB, kunci) ?? null);
  }

  function cobaBaris([kunci, , , , , langkah]: BarisSuara) {
    const milik = ambilMilik(ganti, kunci);
    const baru = bawaanDari(kunci);
    if (milik?.v === 0) return;
    if (berkasGame && milik?.s === 'file' && milik.f) putarPratinjau(urlMedia({ file: milik.f }));
    else if (baru) putarPratinjau(urlSuaraBawaan(baru.f));
    else coba(langkah);
  }

  return {
    ...pakaiContoh(SG, siapkan),
    SG,
    t,
    vol,
    ganti,
    berkasGame,
    bawaan,
    isiB,
    coba,
    cobaBaris,
    namaKunci,
    cariBaris,
    ubahGanti,
    gantiSumber,
    setBuka,
    barisBuka: cariBaris(buka),
    ubah: (key: KelompokSuara['key'], level: number) => ubahSuara(() => ({ [key]: level })),
    sekali: semua.map(([kunci]) => kunci).filter(suaraSekali),
    diganti: hitungDiganti(semua, ganti, milikGame),
    bawaanBaru: semua.filter(([kunci]) => bawaanDari(kunci)).length,
    sendiri: (kunci: string) => gantiSendiri(kunci, ganti, milikGame),
    status: (baris: BarisSuara) => statusSuara(baris, ganti, milikGame, namaKunci, bawaanDari(baris[0])),
    bisu: ([kunci]: BarisSuara, { key }: KelompokSuara) =>
      [ambilMilik(ganti, kunci)?.v, vol[key], vol.utama].includes(0),
    bisaDiubah: (kunci: string) => !TANPA_SETELAN.includes(kunci),
    bisaBawaan: (kunci: string) => admin && adaBawaan && (POLA_KUNCI_SUARA.test(kunci) || suaraSekali(kunci)),
  };
}

export type KaitSuara = ReturnType<typeof pakaiSetelanSuara>;
