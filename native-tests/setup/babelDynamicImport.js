/** Jest doesn't support `import()`. This makes Babel's CommonJS plugin write a `require` for it. */
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});
