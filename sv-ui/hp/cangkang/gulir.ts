import { useEffect, useLayoutEffect, useRef } from 'react';

const TUNGGU_ISI_MS = 2000;

/** Scrolls there once the screen is long enough for it; what the streamer does meanwhile goes first. */
function gulirKe(y: number): () => void {
  scrollTo(0, y);
  const batal = new AbortController();
  const { signal } = batal;
  const berhenti = () => batal.abort();
  const pengamat = new ResizeObserver(() => {
    scrollTo(0, y);
    if (Math.abs(scrollY - y) < 2) berhenti();
  });
  signal.addEventListener('abort', () => pengamat.disconnect());
  for (const sentuhan of ['pointerdown', 'wheel', 'keydown']) addEventListener(sentuhan, berhenti, { signal });
  const batas = setTimeout(berhenti, TUNGGU_ISI_MS);
  signal.addEventListener('abort', () => clearTimeout(batas));
  pengamat.observe(document.body);
  return berhenti;
}

/** Every screen begins at its top; only who comes back from the one that followed it finds it as it was left. */
export function pakaiGulirLayar(tempat: string): void {
  const sebelum = useRef({ tempat: '', y: 0 });
  const kini = useRef({ tempat, y: 0 });

  useEffect(() => {
    const catat = () => {
      kini.current.y = scrollY;
    };
    addEventListener('scroll', catat, { passive: true });
    return () => removeEventListener('scroll', catat);
  }, []);

  useLayoutEffect(() => {
    if (kini.current.tempat === tempat) return;
    const y = sebelum.current.tempat === tempat ? sebelum.current.y : 0;
    sebelum.current = kini.current;
    kini.current = { tempat, y };
    if (y > 0) return gulirKe(y);
    scrollTo(0, 0);
  }, [tempat]);
}
