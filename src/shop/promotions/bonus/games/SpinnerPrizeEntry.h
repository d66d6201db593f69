/*
 * Declares the cell that shows one prize, and the popup that contains such a cell to present what
 * a spin has won.
 */
#pragma once
#include "core/config/MobileConfigPlay.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/BasePanel.h"

class ClickListener;

// A cell of the reel: the picture and quantity of one prize.
class SpinnerPrizeEntry final : public TemplateParts {
 public:
  // Kept after Init because SpinnerEntry reads it again, to log the win, choose the sound and fill
  // the popup.
  MobileConfig::SpinnerPrize prize;

  // Sets every picture on or off, so a cell can be given another prize later.
  void Init(const MobileConfig::SpinnerPrize& shown);
  void Highlight(bool on);

 private:
  Part<GameObject> coinsPrize{this, "coinsPrize"};
  Part<GameObject> spinsPrize{this, "spinsPrize"};
  Part<GameObject> scratchersPrize{this, "scratchersPrize"};
  Part<Label> labelQuantity{this, "labelQuantity"};
  // Optional, so Highlight has to check it before use.
  Part<TweenColor> winTween{this, "winTween", Optional};
};

// Popup with the prize of a spin.
class SpinnerWinnerPopupPanel final : public BasePanel {
 public:
  void Init(const MobileConfig::SpinnerPrize& prize);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<SpinnerPrizeEntry> prizeEntry{this, "prizeEntry"};
  Part<Label> kindLabel{this, "kindLabel"};
  Part<Button> closeButton{this, "closeButton"};
};

Ref<SpinnerWinnerPopupPanel> CreateSpinnerWinnerPopupPanel();
