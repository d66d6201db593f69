#pragma once
#include <stdexcept>
#include <vector>

#include "engine/outside/GameServiceClient.h"
#include "engine/outside/InterstitialAdClient.h"
#include "engine/outside/MediationClient.h"
#include "engine/outside/NativeAlert.h"
#include "engine/outside/OfferWallClient.h"

// Fakes of outside services that record their calls. The test raises their events.
template <class Scripted>
std::shared_ptr<Scripted> SetScripted() {
  const auto client = std::make_shared<Scripted>();
  Scripted::SetClient(client);
  return client;
}
using Asked = std::vector<std::string>;

struct ScriptedMediation : MediationClient {
  Asked asked;
  bool hasVideo = false, isCapped = false, throwsOnShow = false;
  std::string shown;  // the placement
  std::map<std::string, std::string> parameters;

  void SetConsent(bool isGiven) override { asked.push_back(isGiven ? "consent" : "no consent"); }
  void Start(const std::string&) override { asked.push_back("start"); }
  void ClearServerParameters() override { parameters.clear(); }
  void SetServerParameters(const std::map<std::string, std::string>& to) override { parameters = to; }
  bool IsCapped(Kind, const std::string&) const override { return isCapped; }
  bool IsAvailable(Kind) const override { return hasVideo; }
  void Load(Kind) override { asked.push_back("load"); }
  void Show(Kind, const std::string& placement) override {
    // Throws before shown is set, so a failed show never looks like a started video.
    if (throwsOnShow) throw std::runtime_error("no player");
    shown = placement;
  }
  void PlayToEnd(Kind kind) {
    // Cleared before the events, so that a video shown by one of their handlers stays recorded,
    // and a wait for the same placement can't be met by the video just ended.
    shown.clear();
    onOpened.Raise(kind, {});
    // The reward falls between opening and closing. An interstitial gets only the other two
    // events.
    if (kind == Kind::Rewarded) onRewarded.Raise({});
    onClosed.Raise(kind, {});
  }
};

struct ScriptedInterstitials : InterstitialAdClient {
  Asked asked;
  bool isVisible = false;

  void Start() override { asked.push_back("start"); }
  void Cache(const std::string& location) override { asked.push_back("cache " + location); }
  void Show(const std::string& location) override { asked.push_back("show " + location); }
  bool IsAnyViewVisible() const override { return isVisible; }
};

struct ScriptedWall : OfferWallClient {
  Asked asked;
  bool hasContent = false;

  void Connect(const std::string&) override { asked.push_back("connect"); }
  void SetUserId(const std::string&) override { asked.push_back("user"); }
  void SetUserConsent(const std::string& consent) override { asked.push_back("consent " + consent); }
  void RequestContent(const std::string&) override { asked.push_back("request"); }
  bool IsContentAvailable(const std::string&) const override { return hasContent; }
  void ShowContent(const std::string&) override { onContentShown.Raise(); }
};

struct ScriptedGameService : GameServiceClient {
  Asked asked;
  bool isSignedIn = false;

  bool IsSignedIn() const override { return isSignedIn; }
  void SignIn() override { asked.push_back("sign in"); }
  void UnlockAchievement(const std::string& id, bool) override { asked.push_back("unlock " + id); }
  void SubmitScore(const std::string& id, std::int64_t score) override {
    asked.push_back(id + " " + std::to_string(score));
  }
  void ShowLeaderboards() override { asked.push_back("leaderboards"); }
  void Succeed() {
    // Set before the event, so that a handler asking IsSignedIn already gets true.
    isSignedIn = true;
    onSignedIn.Raise("somebody");
  }
};

struct ScriptedAlert : NativeAlert {
  int questions = 0;
  // The question is dropped after counting, so none of its answers is ever chosen.
  void Show(const Question&) override { ++questions; }
};
