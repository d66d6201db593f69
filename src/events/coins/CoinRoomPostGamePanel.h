/*
 * Declares the panel for one configured prompt, with its buttons and toggle public because the
 * command that opens it waits for the clicks and reads the choice itself.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

namespace MobileConfig {
struct CoinRoomPostGamePrompt;
}

class CoinRoomPostGamePanel final : public BasePanel {
 public:
  void Init(const MobileConfig::CoinRoomPostGamePrompt& prompt, bool canBeHidden);

  Part<Button> linkButton{this, "linkButton"};
  Part<Button> closeButton{this, "closeButton"};
  /* The panel doesn't store this choice; whoever shows it has to read the value before letting the
     panel go. */
  Part<Toggle> dontShowAgainToggle{this, "dontShowAgainToggle"};

 private:
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> bodyLabel{this, "bodyLabel"};
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<Label> disclaimerLabel{this, "disclaimerLabel"};
  /* Switched on or off by canBeHidden, apart from the toggle's own value. */
  Part<GameObject> dontShowAgain{this, "dontShowAgain"};
  Part<GUIStreamedTexture> mainTexture{this, "mainTexture"};
};

Ref<CoinRoomPostGamePanel> CreateCoinRoomPostGamePanel();
