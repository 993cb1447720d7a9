import { type ComponentProps, createContext, use, useEffect, useRef, useState } from 'react';
import { Modal, Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/**
 * A window of the system. An iPhone refuses a second one over the same screen, without a word, also while the first is
 * still leaving: here it waits for its turn. A window inside another one opens over that.
 */
export function PhoneWindow({ visible = true, onShow, children, ...props }: ComponentProps<typeof Modal>) {
  const joinLine = use(LineContext);
  const [innerLine] = useState(startLine);
  const [hasTurn, setHasTurn] = useState(false);
  const turn = useRef<Turn>(undefined);
  const mayWait = Platform.OS === 'ios';

  useEffect(() => {
    if (!visible || !mayWait) return;
    const own = joinLine(() => setHasTurn(true));
    turn.current = own;
    return () => {
      setHasTurn(false);
      own.end();
    };
  }, [visible, mayWait, joinLine]);

  return (
    <Modal
      {...props}
      visible={visible && (hasTurn || !mayWait)}
      onShow={(event) => {
        turn.current?.keep();
        onShow?.(event);
      }}
    >
      <LineContext value={innerLine}>
        {/* An iPhone's window reaches up to the notch, also when the screen below is a sheet that doesn't. */}
        {Platform.OS === 'ios' ? <SafeAreaProvider>{children}</SafeAreaProvider> : children}
      </LineContext>
    </Modal>
  );
}

type Turn = {
  /** Is called when the window is open. From then on, its turn has no time limit. */
  keep: () => void;
  end: () => void;
};

/** The time in ms that a window has to open. Over a covered screen none opens, and the others must not wait. */
const OPENING_TIME = 1000;

/** The time in ms that the system needs to remove a window. It doesn't report the end if the component is gone. */
const LEAVING_TIME = 700;

/** Manages the turns of the windows over one screen or over one window. */
function startLine() {
  let line: readonly (() => void)[] = [];
  const leave = (turn: () => void) => {
    const [first] = line;
    line = line.filter((other) => other !== turn);
    if (first === turn) line[0]?.();
  };

  return (open: () => void): Turn => {
    let patience: ReturnType<typeof setTimeout> | undefined;
    const begin = () => {
      patience = setTimeout(() => leave(begin), OPENING_TIME);
      open();
    };
    line = [...line, begin];
    if (line[0] === begin) begin();
    return {
      keep: () => clearTimeout(patience),
      end() {
        clearTimeout(patience);
        if (line[0] === begin) setTimeout(() => leave(begin), LEAVING_TIME);
        else leave(begin);
      },
    };
  };
}

const LineContext = createContext(startLine());
