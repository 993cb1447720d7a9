/** Jest's modules know no `import()`: lets Babel write a `require` for it, which its CommonJS plugin only does on demand. */
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});
