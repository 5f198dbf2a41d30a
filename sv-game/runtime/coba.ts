/** Hands an error to the page as if nobody had caught it, so that the error reporter hears of it. */
export function laporkan(galat: unknown) {
  if (typeof reportError === 'function') reportError(galat);
  else console.error(galat);
}

/** Runs what must not stop its caller; false when it failed. */
export function coba(fungsi: () => void): boolean {
  try {
    fungsi();
    return true;
  } catch (galat) {
    laporkan(galat);
    return false;
  }
}
