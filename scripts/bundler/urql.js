export * from 'urql/dist/urql.es.js';
