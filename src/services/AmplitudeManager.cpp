/*
 * Passes events and user properties to `AnalyticsClient`, and follows the consent state and the
 * change of players. `Create` subscribes to consent changes, `StartSession` switches the user, and
 * `CustomEvent` gathers the properties of an event and logs it. They share one process-wide state
 * with the flags, the current user id and the property values already sent.
 */
#include "services/AmplitudeManager.h"

#include <limits>

#include "account/consent/GDPRManager.h"
#include "clubs/CountryClubData.h"
#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "engine/data/Conversion.h"
#include "services/AnalyticsClient.h"
#include "services/PlayerProperties.h"
#include "state/player/PlayerLogic.h"

using AnalyticsClient::Properties;

namespace AmplitudeManager {
// Stands for "no player"; a player with this id would be taken for anonymous.
static constexpr std::int64_t anonymousUserId = std::numeric_limits<std::int64_t>::max();

namespace {
struct State {
  bool isInitialized = false;  // until then events are dropped
  bool isSessionStarted = false;
  std::int64_t userId = anonymousUserId;
  Properties sentUserProperties;
};
ProcessWide<State> state;
}  // namespace

static void Init() {
  // The exchange lets the client start at most once from here, because `AnalyticsClient::Start`
  // deletes the events written so far.
  if (std::exchange(state->isInitialized, true)) return;
  AnalyticsClient::Start(EnvironmentConfig::Instance().analytics.apiKey);
}

// UNKNOWN and CONSENT_REQUIRED put the client offline but leave the opt-out as it was.
// CONSENT_DENIED sets it online and opted out.
static void OnGDPRStateChanged(GDPRManager::State consent) {
  using enum GDPRManager::State;
  if (consent == UNINITIALIZED) return;
  Init();
  AnalyticsClient::SetOffline(consent == UNKNOWN || consent == CONSENT_REQUIRED);
  if (consent == CONSENT_DENIED) AnalyticsClient::SetOptOut(true);
  if (consent == NO_CONSENT_REQUIRED || consent == CONSENT_GRANTED) AnalyticsClient::SetOptOut(false);
}

void Create() {
  GDPRManager::onGDPRStateChanged->Add(Globals(), OnGDPRStateChanged);
  OnGDPRStateChanged(GDPRManager::GetState());
}

static std::string PlayerOrAnonymousId() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? ToText(player->csUserId, "D5") : ToText(anonymousUserId);
}

// Ends a session only once: the exchange clears the flag, so a second call does nothing. The new
// device id separates later events from this player's.
static void StopSession() {
  if (!state->isInitialized || !std::exchange(state->isSessionStarted, false)) return;
  AnalyticsClient::SetUserId({});
  AnalyticsClient::RegenerateDeviceId();
}

void StartAnonymousSession() { StartSession(anonymousUserId); }
void StartSession(std::int64_t csUserId) {
  // Going from player 7 to player 9, or from 7 to anonymous, ends the running session first. Going
  // from anonymous to 7 doesn't, so the device id stays the same across the sign-in.
  const bool isOtherPlayer = state->userId != csUserId && state->userId != anonymousUserId;
  if (state->isSessionStarted && isOtherPlayer) StopSession();
  if (state->userId != csUserId) {
    AnalyticsClient::SetUserId(PlayerOrAnonymousId());
    state->userId = csUserId;
  }
  state->isInitialized = state->isSessionStarted = true;
}

// Sends a property only if it is new or has changed: after "3" for "CountryClubLevel", another "3"
// is skipped and "4" is sent. The early return comes before the cache is touched, so a dropped
// value doesn't count as sent.
static void SetCachedUserProperties(const Properties& properties) {
  if (!state->isInitialized) return;
  for (const auto& [name, value] : properties) {
    const auto [sent, isNew] = state->sentUserProperties.try_emplace(name, value);
    if (!isNew && sent->second == value) continue;
    sent->second = value;
    AnalyticsClient::SetUserProperty(name, value);
  }
}

void CustomEvent(const std::string& name, const std::string& folder, const std::string& subfolder,
                 const std::string& subfolder2, std::optional<std::int64_t> value,
                 const std::map<std::string, std::string>& data) {
  if (!state->isInitialized) return;
  // Where keys are equal, the later source wins: `data` can replace "EventSource", the player's
  // properties replace `data`, and the environment, folders and value replace both. Only the texts
  // that go through `add` are left out when empty; empty entries of `data` are kept.
  Properties properties{{"EventSource", "Client"}};
  const auto add = [&](const std::string& key, const std::string& text) {
    if (!text.empty()) properties[key] = text;
  };
  for (const auto& [key, text] : data) properties[key] = text;
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    SetCachedUserProperties(PlayerProperties::OfUser(*player));
    for (const auto& [key, text] : PlayerProperties::OfEvents(*player)) properties[key] = text;
  }
  add("Environment", EnvironmentConfig::Instance().analytics.environment);
  add("st1", folder);
  add("st2", subfolder);
  add("st3", subfolder2);
  // Tests for presence, not for zero, so a value of 0 is logged too.
  if (value) properties["v"] = ToText(*value);
  AnalyticsClient::LogEvent(name, properties);
}

void UpdateUserCountryClubProperties(const CountryClubData& club) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Without this check, the data of another club would replace the properties of the player's own.
  if (!player || club.csClubId != player->csCountryClubId) return;
  SetCachedUserProperties({{"CountryClubLevel", ToText(club.experienceLevel)},
                           {"CountryClubXp", ToText(club.experience)},
                           {"CCSuperpassBalance", ToText(club.bonusSuperPassCount)}});
}
}  // namespace AmplitudeManager
