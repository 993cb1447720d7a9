// Screens arrive when they are opened, the layouts around them with the first script.
const layouts = require.context('./app', true, /_layout\.tsx$/, 'sync');

// The outermost goes before the router: what it asks for is on its way while the rest starts.
layouts('./_layout.tsx');
