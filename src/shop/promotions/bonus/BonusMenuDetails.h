#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/widgets/TimerLabel.h"

// The bar above a section's view, with its counts and countdowns. Hidden, it leaves its room to the view.
class BonusMenuDetails final : public TemplateParts {
 public:
  void Hide();
  void ShowInbox();
  void ShowSpins();
  void ShowScratchers();
  void ShowDailyBonus();  // two tabs, or only the XP bonus if there is no calendar
  void FadeInDailyXP();   // beside the tabs
  void FadeOutDailyXP();

 private:
  void Created() override;
  void Show(GameObject* container);
  void ShowCount(int count, const std::string& countKey, const std::string& nextInKey, const DateTime& nextUtc);
  void ShowDay();
  Routine BeginDay();
  Routine HideDailyXPAfterFade();

  Part<PlayTween> headerTween{this, "headerTween"};

  Part<GameObject> inboxTextContainer{this, "inboxTextContainer"};
  Part<Label> inboxYouHave{this, "inboxYouHave"}, inboxTotalLabel{this, "inboxTotalLabel"};

  Part<GameObject> spinScratcherTextContainer{this, "spinScratcherTextContainer"};
  Part<Label> spinScratcherYouHave{this, "spinScratcherYouHave"};
  Part<Label> spinScratcherTotalLabel{this, "spinScratcherTotalLabel"};
  Part<GameObject> spinScratcherTimerContainer{this, "spinScratcherTimerContainer"};
  Part<Label> spinScratchNextInLabel{this, "spinScratchNextInLabel"};
  Part<TimerLabel> spinScratcherTimerLabel{this, "spinScratcherTimerLabel"};

  Part<GameObject> dailyBonusTextContainer{this, "dailyBonusTextContainer"};
  Part<PlayTween> dailyXPBonusTextContainer{this, "dailyXPBonusTextContainer"};
  Part<Label> dailyBonusInfoLabel{this, "dailyBonusInfoLabel"};
  Part<TimerLabel> dailyBonusTimerLabel{this, "dailyBonusTimerLabel"};

  Ref<Run> dailyXPFade, dayChange;
};
