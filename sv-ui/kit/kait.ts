import { useCallback, useEffect, useReducer, useRef } from 'react';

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
