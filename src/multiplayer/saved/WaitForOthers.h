#pragma once
#include <functional>
#include <optional>

#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "net/records/SavedGame.h"

class BaseCommand;
class BasePanel;
class MultiLoader;

// What is seen while a game waits for the others: the versus screen, and over it the progress, whose button may give
// the game up. Both make way for the question whether the player means that.
class WaitForOthers final : public Component {
 public:
  explicit WaitForOthers(BaseCommand* flow) : flow(flow) {}

  void Show(const std::string& message, std::function<void()> onButton = {});  // without one there is no button
  void SetVersusPanel(BasePanel* panel);
  void End();

  void AskToForfeit(std::optional<SavedMultiplayerGame> game, std::string eventName);
  bool IsAsking() const { return asking && !asking->HasEnded(); }
  Event<void()> onForfeit;
  void CloseQuestion();  // The game goes on or is over.

 private:
  void Destroyed() override { End(); }
  Routine Ask(std::optional<SavedMultiplayerGame> game, std::string eventName);
  void Hide(bool isHidden);

  const Weak<BaseCommand> flow;
  Ref<MultiLoader> progress;
  Weak<BasePanel> versusPanel;
  Ref<Run> asking;
};
