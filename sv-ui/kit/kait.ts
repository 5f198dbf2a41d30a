import { useCallback, useEffect, useReducer, useRef, useState } from 'react';
import { pakaiKeadaan } from '../inti/toko';

/** Draws the component again every `ms` while the condition holds. */
export function pakaiDetik(jalan: boolean, ms = 1000): void {
  const [, gambarUlang] = useReducer((n: number) => n + 1, 0);
  useEffect(() => {
    if (!jalan) return;
    const detik = setInterval(gambarUlang, ms);
    return () => clearInterval(detik);
  }, [jalan, ms]);
}

/** A function that tells whether the component is still on screen, for use after an awaited call. */
export function pakaiMasihTerpasang(): () => boolean {
  const terpasang = useRef(true);
  useEffect(() => {
    terpasang.current = true;
    return () => {
      terpasang.current = false;
    };
  }, []);
  return useCallback(() => terpasang.current, []);
}

/** The longest time between the two clicks of a double click. */
const KLIK_GANDA_MS = 500;

/** False for as long as a click may be the second one of a double click on what stood here before `mulai`. */
export function pakaiLewatKlikGanda(mulai = true): boolean {
  const [lewat, aturLewat] = useState(false);
  useEffect(() => {
    if (!mulai) return;
    const habis = setTimeout(() => aturLewat(true), KLIK_GANDA_MS);
    return () => {
      clearTimeout(habis);
      aturLewat(false);
    };
  }, [mulai]);
  return lewat;
}

/** A reconnect takes a moment; what lasts longer the streamer has to know. */
const TENGGANG_PUTUS_MS = 3000;

/** The service has been silent for longer than that. */
export function pakaiTerputus(): boolean {
  const tersambung = pakaiKeadaan(({ net }) => net.ws === 'on');
  const [terputus, atur] = useState(false);
  useEffect(() => {
    if (tersambung) return atur(false);
    const lama = setTimeout(() => atur(true), TENGGANG_PUTUS_MS);
    return () => clearTimeout(lama);
  }, [tersambung]);
  return terputus;
}
