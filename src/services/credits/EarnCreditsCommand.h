#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class LoginCommand;
class NavbarPanel;
class SponsorPayChoicePanel;
struct NavHandle;

// Offers credits for videos, offers and surveys. This command only opens them; their services report the earned credits
// to the game server.
class EarnCreditsCommand final : public TypedBaseCommand<EarnCreditsCommand> {
 public:
  // The caller keeps the ownership of the panel, and provides the bar and the header.
  static Ref<EarnCreditsCommand> CreateInPurchaseFlow(BaseCommand* parent, SponsorPayChoicePanel* choicePanel);

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  void Destroyed() override { CloseScreen(); }

  void OpenScreen();
  Routine ListenToChoices();
  void CloseScreen();

  Routine OfferVideos();
  Routine RefreshAdLimit();
  RoutineOf<bool> AskForAnotherVideo();
  Routine ShowRefusal(std::string titleKey, std::string textKey);
  Routine BuyCredits();
  Routine SaveAccount();

  bool inPurchasePanel = false;
  Weak<SponsorPayChoicePanel> choicePanel;
  Ref<NavbarPanel> navbarPanel;
  std::shared_ptr<NavHandle> navHandle;
  Ref<LoginCommand> loginCommand;
};
