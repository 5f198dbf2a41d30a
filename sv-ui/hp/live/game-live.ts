import { type RefObject, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { adaJembatanHp, infoHp } from '../../host/info-hp';
import { catatPonsel } from '../../host/jembatan-ponsel';
import {
  bacaSakelarHp,
  bacaSetelanLab,
  batasSiapGameMs,
  buatPembatasLaju,
  simpanSakelarHp,
} from '../../host/live-ponsel';
import { alamatApi } from '../../inti/api';
import { TEKS_HP } from '../../teks/teks-hp';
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
} from '../game-hp';
import { buatPemintaTiket } from './tiket';

/** The game page's location outside the phone app; empty = the service's own. */
const ASAL_GAME_SETELAN = '';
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
  const [{ tiket, muatan }, aturMuatan] = useState({ tiket: '', muatan: 0 });
  const [galatTiket, aturGalatTiket] = useState('');
  const [cadangan, aturCadangan] = useState(false);
  const [lewatSiap, aturLewatSiap] = useState(false);
  const [sambungan, aturSambungan] = useState('');
  const [laju] = useState(() => buatPembatasLaju());
  const bingkai = useRef<HTMLIFrameElement>(null);
  const siap = useRef(false);

  // ---------------------------------------------------------------- ticket

  const [peminta] = useState(() =>
    buatPemintaTiket(sesi, {
      tiket(baru) {
        aturGalatTiket('');
        aturMuatan(({ muatan }) => ({ tiket: baru, muatan }));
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
    if (!tiket || !bisa || tahan) return '';
    const { ukur } = lab;
    const fps = fpsHp(game, kualitas);
    return buatUrlFrameGame(game, { asal, api: alamatApi, kualitas, fps, tiket, tampak, ukur, suara, komentar });
  }, [tiket, bisa, tahan, game, asal, hidup || kualitas, hidup || suara]);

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

  const terima = useEffectEvent((kejadian: MessageEvent) => {
    const pesan: unknown = kejadian.data;
    if (!pesanDariFrame(kejadian, bingkai.current?.contentWindow, ASAL_DIIZINKAN) || !adalahRekam(pesan)) return;
    switch (pesan.sv) {
      case 'siap':
        siap.current = true;
        aturLewatSiap(false);
        kirim({ sv: 'tampak', on: tampak });
        kirim({ sv: 'komentar', on: komentar });
        if (!hidup) return;
        kirimKualitas();
        kirim({ sv: 'suara', on: suara });
        return;
      case 'sambung':
        aturSambungan(String(pesan.status ?? ''));
        if (pesan.status !== 'berhenti' || !laju.boleh()) return;
        aturMuatan(({ muatan }) => ({ tiket: '', muatan: muatan + 1 }));
        peminta.minta();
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
  const telat = useEffectEvent(() => {
    if (siap.current) return;
    if (adaJembatanHp && !uji && !cadangan && bolehAsalCadangan(game, asal)) {
      void catatPonsel('game_cadangan', { game });
      aturCadangan(true);
    } else aturLewatSiap(true);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: every frame has its own time.
  useEffect(() => {
    siap.current = false;
    aturLewatSiap(false);
    if (!url) return;
    const habis = setTimeout(() => telat(), batasSiapGameMs);
    return () => clearTimeout(habis);
  }, [url, kunci]);

  function cobaLagi() {
    if (tahan) aturTahan(false);
    else if (tiket) aturMuatan(({ muatan }) => ({ tiket, muatan: muatan + 1 }));
    else peminta.ulangi();
  }

  const galat = !bisa ? TEKS_HP.gameTidakUntukHp : tahan ? TEKS_HP.gameTerlaluBerat : galatTiket;
  return {
    ...{ url, kunci, bingkai, galat, lewatSiap, sambungan, bisa, cobaLagi },
    ...{ kualitas, aturKualitas, suara, aturSuara, komentar, aturKomentar },
  };
}
