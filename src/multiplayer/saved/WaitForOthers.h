#pragma once
#include <functional>
#include <optional>

#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "net/records/SavedGame.h"

class BaseCommand;
class BasePanel;
class MultiLoader;

// Shows the versus screen while a game waits for other players, and over it the progress with a forfeit button. Both
// are hidden while the player is asked to confirm.
class WaitForOthers final : public Component {
 public:
  explicit WaitForOthers(BaseCommand* flow) : flow(flow) {}

  void Show(const std::string& message, std::function<void()> onButton = {});  // no `onButton`: no button
  void SetVersusPanel(BasePanel* panel);
  void End();

  void AskToForfeit(std::optional<SavedMultiplayerGame> game, std::string eventName);
  bool IsAsking() const { return asking && !asking->HasEnded(); }
  Event<void()> onForfeit;
  void CloseQuestion();  // called when the game continues or ends

 private:
  void Destroyed() override { End(); }
  Routine Ask(std::optional<SavedMultiplayerGame> game, std::string eventName);
  void Hide(bool isHidden);

  const Weak<BaseCommand> flow;
  Ref<MultiLoader> progress;
  Weak<BasePanel> versusPanel;
  Ref<Run> asking;
};
