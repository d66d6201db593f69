/*
 * Declares a panel that steps through green speeds. Its owner calls Init first, passes arrow
 * clicks on to NextSelection and PrevSelection, and reads selectedGreenSpeed when the player
 * confirms.
 */
#pragma once
#include "core/terms/GreenSpeed.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks how fast the practice green shall be.
class PracticePuttingGreenSpeedPanel final : public BasePanel {
 public:
  void Init(float speed);  // the green's current speed
  Ref<ClickListener> CreateClickListener() const;
  // Select clamps the index, so a step past either end keeps the current speed.
  void NextSelection() { Select(currentIndex + 1); }
  void PrevSelection() { Select(currentIndex - 1); }

  // Keeps this default if no speeds are offered.
  GreenSpeed selectedGreenSpeed = GreenSpeed::Standard;

 private:
  void Select(int index);

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> continueButton{this, "continueButton"};
  Part<Button> nextButton{this, "nextButton"};
  Part<Button> prevButton{this, "prevButton"};
  Part<Label> speedLabel{this, "speedLabel"};
  Part<ProgressBar> speedBar{this, "speedBar"};
  std::vector<GreenSpeed> greenSpeedOptions;
  int currentIndex = 0;
};

Ref<PracticePuttingGreenSpeedPanel> CreatePracticePuttingGreenSpeedPanel();
