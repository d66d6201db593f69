// The clients' behaviour without a real service. Keys, tokens and players' ids are never recorded.
#include "engine/device/OutsideServices.h"
#include "engine/outside/GameServiceClient.h"
#include "engine/outside/InterstitialAdClient.h"
#include "engine/outside/MediationClient.h"
#include "engine/outside/NativeAlert.h"
#include "engine/outside/OfferWallClient.h"
#include "engine/outside/PushClient.h"
#include "engine/outside/SurveysClient.h"

static constexpr const char* notAvailable = "NotAvailable";

// The callback runs before this method returns and must not be empty, because calling an empty
// std::function throws.
void PushClient::Subscribe(const std::string& topic, Done done) {
  OutsideServices::Record("push", "subscribe", {{"topic", topic}});
  done(false);
}
void PushClient::RequestPermission(Done done) {
  OutsideServices::Record("push", "ask for permission");
  done(false);
}

void MediationClient::Start(const std::string&) { OutsideServices::Record("mediation", "start"); }
// Raises the reply inside the call, so a handler that directly loads again would recurse without
// end.
void MediationClient::Load(Kind kind) {
  OutsideServices::Record("mediation", "load");
  onAvailabilityChanged.Raise(kind, false);
}
// The failure event takes the place of onOpened and onClosed, which are not raised here.
void MediationClient::Show(Kind kind, const std::string& placement) {
  OutsideServices::Record("mediation", "show", {{"placement", placement}});
  onShowFailed.Raise(kind, notAvailable);
}

void InterstitialAdClient::Start() { OutsideServices::Record("interstitials", "start"); }
void InterstitialAdClient::Cache(const std::string& location) {
  OutsideServices::Record("interstitials", "load", {{"location", location}});
  onFailedToLoad.Raise(location, notAvailable);
}
// Reports the video as dismissed at once, so that a caller waiting for its end can go on.
void InterstitialAdClient::Show(const std::string& location) {
  OutsideServices::Record("interstitials", "show", {{"location", location}});
  onDismissed.Raise(location);
}

void OfferWallClient::Connect(const std::string&) { OutsideServices::Record("offer wall", "connect"); }
void OfferWallClient::RequestContent(const std::string& placement) {
  OutsideServices::Record("offer wall", "load", {{"placement", placement}});
  onRequestFailed.Raise();
}
// Raises neither onContentShown nor onContentDismissed, so a caller must not wait for them here.
// IsContentAvailable returns false in this class, which lets callers check beforehand.
void OfferWallClient::ShowContent(const std::string& placement) {
  OutsideServices::Record("offer wall", "show", {{"placement", placement}});
}

void SurveysClient::ShowSurveys() { OutsideServices::Record("surveys", "show"); }

// SignInSilently also ends up here unless it is overridden, so both kinds of sign-in leave the
// same record.
void GameServiceClient::SignIn() {
  OutsideServices::Record("game service", "sign in");
  onSignInFailed.Raise(notAvailable);
}

// Listeners must be added before Show, because the cancellation is raised before it returns. The
// button texts are not recorded.
void NativeAlert::Show(const Question& question) {
  OutsideServices::Record("system", "alert", {{"title", question.title}, {"text", question.message}});
  onCancelled.Raise();
}
