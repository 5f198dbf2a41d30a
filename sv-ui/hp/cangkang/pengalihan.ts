import { useEffect, useRef, useState } from 'react';
import { cekLabAktif } from '../../host/sakelar-hp';
import {
  buatRuteHp,
  jagaRuteHp,
  pecahHash,
  type RuteHp,
  ruteKembali,
  tentukanLayarAwal,
  ubahRuteLama,
  uraiRuteHp,
} from '../../inti/rute';
import { ambilKeadaan, tampilkanToast } from '../../inti/toko';
import { bukaRute, gantiRute, pakaiHash, ruteHpSekarang } from '../../kit/hp/navigasi';
import { asalSesi, bacaSesiHp, cekMainDiLain, cekSesiJalan, simpanSesiHp } from '../../sambungan/live/sesi-hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { cobaPanggilPonsel, dengarPonsel } from '../host/jembatan-ponsel';
import { akhiriLiveHp, lepasLiveHost, lupakanLiveHp } from '../live/akhir-live';
import { hpSudahSiap, tiktokDilewati } from '../masuk/tanda-hp';
import { jalankanKembali } from './kembali';

// Where the phone app is and where it has to go. The steps below run after each drawing in their order, and a step
// sees the address that the one before it has set.

/** What the route depends on. */
export interface KeadaanCangkang {
  /** Signed in, or known not to be. */
  diketahui: boolean;
  masuk: boolean;
  /** The running live's id, "" without one. */
  sesi: string;
  /** A live runs; it was started from this phone. */
  jalan: boolean;
  sesiHp: boolean;
}

export interface ArahRute {
  /** The screen to show. */
  rute: RuteHp;
  /** The address is about to change: no screen belongs to this one. */
  pindah: boolean;
}

const BERANDA = buatRuteHp('beranda');
const LIVE = buatRuteHp('live');

function layarAwal(): string {
  const { me } = ambilKeadaan();
  return tentukanLayarAwal({
    verified: Boolean(me?.tiktok?.handle),
    admin: Boolean(me?.admin),
    lewatiTiktok: tiktokDilewati(),
    siap: hpSudahSiap(),
  });
}

/** Every address becomes one of the phone's; `terakhir` is the last that was. */
function normalkanRute(hash: string, terakhir: { current: string }): void {
  const rute = uraiRuteHp(hash);
  if (rute?.tidakDikenal) gantiRute(BERANDA);
  else if (rute) terakhir.current = hash;
  else {
    const { ke, cip } = ubahRuteLama(hash);
    // The core sends every account without a channel to the question that this streamer has put off.
    const dilewati = pecahHash(hash)[0] === 'mulai' && ambilKeadaan().auth === 'in' && tiktokDilewati();
    gantiRute(dilewati ? layarAwal() : (cip && terakhir.current) || ke);
    if (cip) tampilkanToast(TEKS_HP.bagianPc);
  }
}

/** The page was gone while its live ended: the phone host is still in its live mode, with the screen on. */
function rapikanLiveLama(): void {
  if (!bacaSesiHp()) return;
  simpanSesiHp('');
  lepasLiveHost();
}

/**
 * A live of this phone that is no longer the account's running live has ended, whatever follows it. Whether its results
 * are about to come up: viewers still see this screen, and no home with the streamer's name belongs in between.
 */
function pakaiAkhirLive({ masuk, sesi, sesiHp }: KeadaanCangkang): boolean {
  const [lama, ingat] = useState('');
  useEffect(() => {
    if (sesiHp) ingat(sesi);
    if (!lama || lama === sesi) return;
    if (!sesiHp) ingat('');
    if (masuk && !sesi) return akhiriLiveHp(lama);
    lupakanLiveHp(lama);
    // The next live of this phone has the host in its live mode already.
    if (!sesiHp) lepasLiveHost();
  }, [masuk, sesi, sesiHp, lama]);
  return masuk && !sesi && lama !== '';
}

function tekanKembali(): void {
  if (jalankanKembali()) return;
  const keadaan = ambilKeadaan();
  const rute = ruteHpSekarang();
  const keLive = rute.layar === 'beranda' && cekSesiJalan(keadaan) && asalSesi(keadaan) === 'hp';
  const tujuan = keLive ? LIVE : ruteKembali(rute, { baruSelesai: keadaan.lastEnded?.id });
  if (tujuan) bukaRute(tujuan);
  else void cobaPanggilPonsel('keBelakang');
}

/** Follows the address and keeps it where the sign-in and the running live allow it to be. */
export function pakaiArahRute(keadaan: KeadaanCangkang): ArahRute {
  const { diketahui, masuk, jalan, sesiHp } = keadaan;
  const hash = pakaiHash();
  const rute = uraiRuteHp(hash);
  const dikenal = rute !== null && !rute.tidakDikenal;
  const tujuan = diketahui && dikenal ? jagaRuteHp(rute, { masuk, sesi: jalan, sesiHp, lab: cekLabAktif() }) : '';

  const terakhir = useRef('');
  useEffect(() => normalkanRute(hash, terakhir), [hash]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the same target counts again for another address.
  useEffect(() => {
    if (tujuan) gantiRute(tujuan);
  }, [tujuan, hash]);

  const awalDiputuskan = useRef(false);
  const liveDibuka = useRef(false);
  useEffect(() => {
    if (!masuk) return;
    const { layar } = ruteHpSekarang();
    if (!awalDiputuskan.current) {
      awalDiputuskan.current = true;
      if (!sesiHp) rapikanLiveLama();
      if (!jalan && ['masuk', 'kode', 'beranda'].includes(layar)) gantiRute(layarAwal());
    }
    if (!liveDibuka.current && sesiHp) {
      liveDibuka.current = true;
      if (layar !== 'live' && layar !== 'selesai' && !cekMainDiLain()) gantiRute(LIVE);
    }
  }, [masuk, jalan, sesiHp]);

  const selesai = pakaiAkhirLive(keadaan);
  useEffect(() => dengarPonsel('kembali', tekanKembali), []);

  return { rute: dikenal ? rute : { layar: 'beranda' }, pindah: !dikenal || tujuan !== '' || selesai };
}
