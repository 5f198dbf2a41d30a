import { type RefObject, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { adaJembatanHp, infoHp } from '../../host/info-hp';
import { alamatApi } from '../../inti/api';
import { saatTerjangkau } from '../../inti/api/terjangkau';
import { kiniMaju } from '../../inti/dasar/jam';
import {
  ambilProfilHp,
  asalDariUrl,
  asalFrameDiizinkan,
  asalGameUntuk,
  aturanHematGambar,
  bolehAsalCadangan,
  buatUrlFrameGame,
  fpsHp,
  KUALITAS_HP,
  type KualitasHp,
  kualitasHp,
  pesanDariFrame,
} from '../../inti/katalog/game-hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { catatPonsel } from '../host/jembatan-ponsel';
import { bacaSakelarHp, bacaSetelanLab, batasSiapGameMs, buatPembatasLaju, simpanSakelarHp } from '../host/live-ponsel';
import { buatPemintaTiket } from './tiket';

/** The game page's location outside the phone app; empty = the service's own. */
const ASAL_GAME_SETELAN = '';
/** A game that has loaded itself anew reports within this time; the browser's own error page never does. */
const BATAS_LAPOR_MS = 5000;
/** Pause before a game that does not answer is loaded again: longer every time, for phones that are only slow. */
const jedaMuatUlang = (ke: number, masihMemuat: boolean) => Math.min(60_000, (masihMemuat ? 20_000 : 1000) * 2 ** ke);
/** How often a game whose ticket has died too often asks for another one. */
const JEDA_TIKET_MATI_MS = 20_000;
const ASAL_DIIZINKAN = asalFrameDiizinkan(alamatApi, ASAL_GAME_SETELAN);

type PesanKeGame =
  { sv: 'tampak' | 'komentar' | 'suara'; on: boolean } | { sv: 'kualitas'; k: KualitasHp; fps: number };

export interface GameLive {
  /** The frame's address, "" while there is nothing to load. */
  url: string;
  /** Changes with every frame: each game page lives in an element of its own. */
  kunci: string;
  bingkai: RefObject<HTMLIFrameElement | null>;
  /** Why there is no game, "" when there is one or it is on its way. */
  galat: string;
  /** The frame has not answered in time. */
  lewatSiap: boolean;
  /** What the game's own connection to the service last said. */
  sambungan: string;
  /** The phone can play this game at all. */
  bisa: boolean;
  cobaLagi(): void;
  kualitas: KualitasHp;
  aturKualitas(kualitas: KualitasHp): void;
  suara: boolean;
  aturSuara(on: boolean): void;
  komentar: boolean;
  aturKomentar(on: boolean): void;
}

/** What the frame loads: another number, another frame. */
interface Muatan {
  tiket: string;
  alamat: Record<string, string>;
  muatan: number;
}

/** A switch of the phone that outlives the page. */
function pakaiSakelar(nama: 'suara' | 'komentar'): [on: boolean, atur: (on: boolean) => void] {
  const [on, aturOn] = useState(() => bacaSakelarHp(nama));
  const atur = (baru: boolean) => {
    aturOn(baru);
    simpanSakelarHp(nama, baru);
  };
  return [on, atur];
}

/** The game of one live in its frame: ticket, address, messages, and what happens when it does not answer. */
export function pakaiGameLive(sesi: string, game: string, tampak: boolean): GameLive {
  const profil = ambilProfilHp(game);
  const hidup = profil?.hidup === true;
  const [lab] = useState(bacaSetelanLab);
  const [awal] = useState(() => aturanHematGambar(game, infoHp.gambarHilang));
  const [tahan, aturTahan] = useState(awal.tahan);
  const [kualitas, aturKualitas] = useState(() => (awal.hemat ? 'rendah' : kualitasHp(game, lab)));
  const [suara, aturSuara] = pakaiSakelar('suara');
  const [komentar, aturKomentar] = pakaiSakelar('komentar');
  // One record, so that a renewed ticket comes with its new frame and the game loads once.
  const [{ tiket, alamat, muatan }, aturMuatan] = useState<Muatan>({ tiket: '', alamat: {}, muatan: 0 });
  const [galatTiket, aturGalatTiket] = useState('');
  const [cadangan, aturCadangan] = useState(false);
  const [lewatSiap, aturLewatSiap] = useState(false);
  /** Nothing but an error page is in the frame. */
  const [mati, aturMati] = useState(false);
  const [sambungan, aturSambungan] = useState('');
  const [laju] = useState(() => buatPembatasLaju());
  const bingkai = useRef<HTMLIFrameElement>(null);
  /** When the game in the frame last reported; 0 = not yet. */
  const siap = useRef(0);
  const batas = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Pages that the frame has shown, and games in a row that did not answer. */
  const halaman = useRef(0);
  const gagalMuat = useRef(0);

  // ---------------------------------------------------------------- ticket

  const [peminta] = useState(() =>
    buatPemintaTiket(sesi, {
      tiket(baru, alamat) {
        aturGalatTiket('');
        aturMuatan(({ muatan }) => ({ tiket: baru, alamat, muatan }));
      },
      gagal: aturGalatTiket,
    }),
  );
  const bisa = profil !== null;
  useEffect(() => {
    if (bisa) peminta.minta();
    return peminta.henti;
  }, [peminta, bisa]);

  // ---------------------------------------------------------------- address

  const { uji } = infoHp;
  const asal = asalGameUntuk(game, {
    jembatan: adaJembatanHp,
    envGame: ASAL_GAME_SETELAN,
    api: alamatApi,
    uji,
    lab,
    cadangan,
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what a running game is told by message must not load it anew.
  const url = useMemo(() => {
    if (!tiket || !bisa || tahan || mati) return '';
    const { ukur } = lab;
    const fps = fpsHp(game, kualitas);
    const keadaan = { kualitas, fps, tampak, ukur, suara, komentar };
    return buatUrlFrameGame(game, { asal, api: alamatApi, tiket, alamat, ...keadaan });
  }, [muatan, tiket, bisa, tahan, mati, game, asal, hidup || kualitas, hidup || suara]);

  // ---------------------------------------------------------------- messages

  const kirim = useEffectEvent((pesan: PesanKeGame) => {
    const tujuan = asalDariUrl(asal);
    if (!siap.current || !tujuan) return;
    try {
      bingkai.current?.contentWindow?.postMessage(pesan, tujuan);
    } catch {}
  });
  const kirimKualitas = useEffectEvent(() => kirim({ sv: 'kualitas', k: kualitas, fps: fpsHp(game, kualitas) }));

  useEffect(() => kirim({ sv: 'tampak', on: tampak }), [tampak]);
  useEffect(() => kirim({ sv: 'komentar', on: komentar }), [komentar]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: told whenever it changes.
  useEffect(() => kirimKualitas(), [kualitas]);
  useEffect(() => {
    if (hidup) kirim({ sv: 'suara', on: suara });
  }, [hidup, suara]);

  /** The game's ticket has died: it gets another one, but not for ever at once. */
  const gantiTiket = useEffectEvent(() => {
    if (!laju.boleh()) return;
    aturSambungan('');
    aturMuatan(({ muatan }) => ({ tiket: '', alamat: {}, muatan: muatan + 1 }));
    peminta.minta();
  });
  useEffect(() => {
    if (sambungan !== 'berhenti') return;
    const ulang = setInterval(() => gantiTiket(), JEDA_TIKET_MATI_MS);
    return () => clearInterval(ulang);
  }, [sambungan]);

  const terima = useEffectEvent((kejadian: MessageEvent) => {
    const pesan: unknown = kejadian.data;
    if (!pesanDariFrame(kejadian, bingkai.current?.contentWindow, ASAL_DIIZINKAN) || !adalahRekam(pesan)) return;
    switch (pesan.sv) {
      case 'siap':
        siap.current = kiniMaju();
        gagalMuat.current = 0;
        aturLewatSiap(false);
        kirim({ sv: 'tampak', on: tampak });
        kirim({ sv: 'komentar', on: komentar });
        if (!hidup) return;
        kirimKualitas();
        kirim({ sv: 'suara', on: suara });
        return;
      case 'gagal':
        aturLewatSiap(true);
        return;
      case 'sambung':
        aturSambungan(String(pesan.status ?? ''));
        // From here on the page itself follows the rules, which may name another mode, and remembers them.
        if (pesan.status === 'tersambung') aturMuatan((lama) => ({ ...lama, alamat: {} }));
        if (pesan.status === 'berhenti') gantiTiket();
        return;
      case 'kualitas': {
        const baru = KUALITAS_HP.find((satu) => satu === pesan.k);
        if (hidup && baru && pesan.sebab === 'otomatis') aturKualitas(baru);
        return;
      }
      case 'ukur':
        if (adalahRekam(pesan.baris)) void catatPonsel('ukur', pesan.baris, 'game');
    }
  });
  useEffect(() => {
    addEventListener('message', terima);
    return () => removeEventListener('message', terima);
  }, []);

  // ---------------------------------------------------------------- a game that does not answer

  const kunci = `${muatan} ${url}`;
  /** `rusak`: nothing but an error page is in the frame, so that it shows nothing worth keeping. */
  const tidakMenjawab = useEffectEvent((rusak: boolean) => {
    if (adaJembatanHp && !uji && !cadangan && bolehAsalCadangan(game, asal)) {
      void catatPonsel('game_cadangan', { game });
      aturCadangan(true);
      return;
    }
    aturLewatSiap(true);
    aturMati(rusak);
  });
  /** The frame shows its first page, or another one: the game has loaded itself anew, or tried to. */
  const dimuat = useEffectEvent(() => {
    // A page of our own origin is open to us; the browser's error page is not.
    if (asalDariUrl(asal) === location.origin && bingkai.current?.contentDocument === null) {
      clearTimeout(batas.current);
      tidakMenjawab(true);
      return;
    }
    if (halaman.current++ === 0) return;
    clearTimeout(batas.current);
    // The report of a fast game may overtake the news that its page is there.
    const sejak = kiniMaju() - 1000;
    batas.current = setTimeout(() => siap.current < sejak && tidakMenjawab(false), BATAS_LAPOR_MS);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: every frame has its own time.
  useEffect(() => {
    siap.current = halaman.current = 0;
    if (!url) return;
    aturLewatSiap(false);
    const { current: isi } = bingkai;
    isi?.addEventListener('load', dimuat);
    batas.current = setTimeout(() => siap.current === 0 && tidakMenjawab(false), batasSiapGameMs);
    return () => {
      isi?.removeEventListener('load', dimuat);
      clearTimeout(batas.current);
    };
  }, [url, kunci]);

  function cobaLagi() {
    aturMati(false);
    if (tahan) aturTahan(false);
    else if (tiket) aturMuatan((lama) => ({ ...lama, muatan: lama.muatan + 1 }));
    else {
      aturGalatTiket('');
      peminta.ulangi();
    }
  }

  const pulih = useEffectEvent(cobaLagi);
  const menunggu = lewatSiap || galatTiket === TEKS_HP.gameBelumTermuat;
  useEffect(() => {
    if (!menunggu) return;
    const masihMemuat = bingkai.current !== null && halaman.current === 0;
    const tunda = jedaMuatUlang(gagalMuat.current++, masihMemuat);
    return saatTerjangkau(`${asal}/index.html`, () => pulih(), { tunda, saatPutus: () => aturMati(true) });
  }, [menunggu, asal]);

  const galat = !bisa ? TEKS_HP.gameTidakUntukHp : tahan ? TEKS_HP.gameTerlaluBerat : galatTiket;
  return {
    ...{ url, kunci, bingkai, galat, lewatSiap, sambungan, bisa, cobaLagi },
    ...{ kualitas, aturKualitas, suara, aturSuara, komentar, aturKomentar },
  };
}
