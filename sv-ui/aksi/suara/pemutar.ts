export * from './jeda';
