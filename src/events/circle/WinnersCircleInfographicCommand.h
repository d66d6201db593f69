/*
 * Declares a two-page panel and the command that goes with it. ShowInfo and ShowFaq both hand
 * their page to ShowPage, so changing pages has a single place. The command keeps its outcome in a
 * public field for whoever ran it.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class ClickListener;

// Explains the winners' circle with a picture and a few words.
class WinnersCircleInfographicPanel final : public BasePanel {
 public:
  void Init();
  Ref<ClickListener> CreateClickListener() const;
  void ShowFaq() { ShowPage(faqParent); }
  void ShowInfo() { ShowPage(infoParent); }

 private:
  void ShowPage(GameObject* page);

  Part<GameObject> infoParent{this, "infoParent"}, faqParent{this, "faqParent"};
  Part<TextureWidget> logoTexture{this, "logoTexture"}, chestsTexture{this, "chestsTexture"};
  Part<Button> continueButton{this, "continueButton"};
  Part<Button> faqPageButton{this, "faqPageButton"}, infoPageButton{this, "infoPageButton"};
};
Ref<WinnersCircleInfographicPanel> CreateWinnersCircleInfographicPanel();

class WinnersCircleInfographicCommand final : public TypedBaseCommand<WinnersCircleInfographicCommand> {
 public:
  enum class CommandResult { None, Continue };
  // Until RunInternal sets something else, a caller reads None.
  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override;
};
