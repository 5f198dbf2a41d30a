import { useEffect, useState } from 'react';
import { cobaPanggilPonsel, type StatusPonsel } from '../host/jembatan-ponsel';

/** How the phone is doing: asked at once and again every `jeda` ms while the page is visible; null until it answers. */
export function pakaiStatusPonsel(jeda = 10_000): StatusPonsel | null {
  const [status, aturStatus] = useState<StatusPonsel | null>(null);
  useEffect(() => {
    let berlaku = true;
    const tanya = async () => {
      if (document.visibilityState === 'hidden') return;
      const jawaban = await cobaPanggilPonsel('status');
      if (berlaku && jawaban) aturStatus(jawaban);
    };
    void tanya();
    const ulang = setInterval(tanya, jeda);
    return () => {
      berlaku = false;
      clearInterval(ulang);
    };
  }, [jeda]);
  return status;
}
