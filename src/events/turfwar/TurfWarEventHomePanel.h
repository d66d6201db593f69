/*
 * Declares the panel that draws a turf war and reports clicks, while TurfWarHomeCommand decides
 * what is shown. The command creates the panel, calls Init, then Refresh with a war and a mode,
 * and afterwards waits on the listener from CreateClickListener. The panel gets its wars from the
 * command, so switching between the current and the previous match is another call of Refresh. The
 * mode is the one piece of state that the command reads back.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/controls/Toggle.h"
#include "events/TurfWarData.h"
#include "events/clash/ClashEntries.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;

// Shows a turf war in four tabs: match, rewards, club ranking and help.
class TurfWarEventHomePanel final : public BasePanel {
 public:
  enum class DisplayMode { Current, Previous };

  // Must bear repeated calls: the command runs it after creation and again on the same panel at
  // each change of the war state, each time before a Refresh.
  void Init();
  // Both matches come as the same type, so the mode tells them apart. A player without a war gets
  // a default TurfWarData, not a missing one.
  void Refresh(const TurfWarData& war, DisplayMode mode);
  Ref<ClickListener> CreateClickListener() const;

  // Decides what a click on Button_Previous does: at Previous the command returns to the current
  // war, at Current it shows the last match if it has one. A value that differs from what is drawn
  // would turn that switch the wrong way.
  DisplayMode displayMode = DisplayMode::Current;

 private:
  void Created() override;
  void ShowTabs();
  void ShowScores(const TurfWarData& war);
  void ShowRewards(const TurfWarData& war);
  void ShowPlayers();
  void ShowState(const TurfWarData& war);
  void ShowCallToArms(const TurfWarData& war);
  void OnTimerComplete();
  const std::vector<TurfWarActiveLeaderBoard>& ShownPlayers() const;
  std::int64_t OwnCoins() const;

  Part<GameObject> activeTurfWarParent{this, "activeTurfWarParent"}, noTurfWarParent{this, "noTurfWarParent"};
  Part<GameObject> noTurfWarLockedParent{this, "noTurfWarLockedParent"};
  Part<GameObject> noTurfWarActivatedParent{this, "noTurfWarActivatedParent"};
  Part<GameObject> noTurfWarUnlockedParent{this, "noTurfWarUnlockedParent"};

  Part<Button> helpButton{this, "helpButton"}, faqButton{this, "faqButton"}, playNowButton{this, "playNowButton"};
  Part<Button> activateButton{this, "activateButton"}, playButton{this, "playButton"};
  Part<Button> lastMatchButton{this, "lastMatchButton"};
  Part<Label> lastMatchLabel{this, "lastMatchLabel"};

  Part<Label> playerCountHeaderLabel{this, "playerCountHeaderLabel"}, playerCountLabel{this, "playerCountLabel"};
  Part<ProgressBar> callToArmsProgressBar{this, "callToArmsProgressBar"};

  PartList<Toggle> tabs{this, "tabs"};
  PartList<GameObject> contents{this, "contents"};  // one per tab

  Part<GameObject> timerParent{this, "timerParent"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};

  Part<Label> yourClubName{this, "yourClubName"}, yourClubScore{this, "yourClubScore"};
  Part<Label> opponentClubName{this, "opponentClubName"}, opponentClubScore{this, "opponentClubScore"};
  Part<TextureWidget> yourClubIcon{this, "yourClubIcon"}, opponentClubIcon{this, "opponentClubIcon"};
  Part<Label> statusLabel{this, "statusLabel"}, resultHeaderLabel{this, "resultHeaderLabel"};
  Part<GameObject> winningGlow{this, "winningGlow"}, losingGlow{this, "losingGlow"};
  Value<Color> winningLabelColor{this, "winningLabelColor", colors::White};
  Value<Color> losingLabelColor{this, "losingLabelColor", colors::White};

  Part<Label> winningClubXP{this, "winningClubXP"}, losingClubXP{this, "losingClubXP"};
  Part<Label> winningClubCoins{this, "winningClubCoins"}, losingClubCoins{this, "losingClubCoins"};

  Part<GameObject> homeGrid{this, "homeGrid"}, leaderboardGrid{this, "leaderboardGrid"};
  Part<ClashHomeEntry> homeEntryPrefab{this, "homeEntryPrefab"};
  Part<ClashLeaderboardEntry> leaderboardEntryPrefab{this, "leaderboardEntryPrefab"};
};

Ref<TurfWarEventHomePanel> CreateTurfWarHomePanel();
