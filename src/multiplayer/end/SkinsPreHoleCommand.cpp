/*
 * Shows a panel with the number of skins the current hole is worth, for a few seconds. The command
 * owns the panel and waits for its Show routine, which fills the label, plays the show tweens,
 * holds, and plays the hide tweens.
 */
#include "multiplayer/end/SkinsPreHoleCommand.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Label.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "ui/BasePanel.h"
#include "ui/tweens/PlayTweenHelper.h"

class SkinsPreHolePanel final : public BasePanel {
 public:
  Routine Show(int skins);

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Part<Label> skinCount{this, "skinCount"};
  Value<int> showTweenGroup{this, "showTweenGroup", 1};
  Value<int> hideTweenGroup{this, "hideTweenGroup", 2};
  Value<int> timeVisibleInSeconds{this, "timeVisibleInSeconds", 3};
};

PANEL(CreateSkinsPreHolePanel, SkinsPreHolePanel, "GameModes/GameModeSkinsPreholePanel", FixedSize)

Routine SkinsPreHolePanel::Show(int skins) {
  // Exactly one skin has a text of its own; 0, 2 or more go into the plural text as a number.
  skinCount->SetText(skins == 1 ? StringTable::GetString("Skins.CountSingle")
                                : StringTable::GetFormattedString("Skins.CountPlural", std::to_string(skins)));
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, showTweenGroup);
  co_await Seconds(timeVisibleInSeconds);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, hideTweenGroup);
}

Routine SkinsPreHoleCommand::RunInternal() {
  const auto panel = Own(CreateSkinsPreHolePanel());
  co_await panel->Show(HoleScoreLogic::CurrentHoleSkinWorth());
}
