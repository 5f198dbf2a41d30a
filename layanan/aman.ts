/**
 * Wraps what a socket or a timer calls. An error that left it would end the process, and every live with it.
 */
export const aman =
  <A extends unknown[]>(kerja: (...argumen: A) => unknown) =>
  (...argumen: A): void => {
    try {
      kerja(...argumen);
    } catch (galat) {
      console.error(galat);
    }
  };
