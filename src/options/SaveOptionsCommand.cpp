/*
 * Notes the changed options, writes the settings file, then sends the server whatever is still
 * noted as unsent. The order is shot aids, language, preferences, and a failure of one of the
 * first two can stop the rest. Every request goes through Tell, which removes a note only after
 * success. What fails therefore stays noted for a later run.
 */
#include "options/SaveOptionsCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/RefreshExternalStringsCommand.h"
#include "engine/files/Settings.h"
#include "net/api/equipment/SetCountDoraVezShotsRequest.h"
#include "net/api/equipment/SetCountRuvizuDidPuttsRequest.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/api/players/SetPlayerPreferences.h"
#include "net/transport/Send.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

using OptionsLogic::Options;
using ServerOptions::IsUnsent;
using enum ServerOptions::Option;

Ref<SaveOptionsCommand> SaveOptionsCommand::Create(BaseCommand* parent, const ServerOptions::Values& before) {
  const auto command = TypedBaseCommand::Create(parent);
  command->before = before;
  return command;
}
void SaveOptionsCommand::SendUnsent() {
  // Known gives -1 for each unsent option, so Note sees those as changed and keeps their notes.
  // With Current instead, nothing would differ and Note would remove every note before it was
  // sent.
  const auto command = Create(nullptr, ServerOptions::Known());
  command->isQuiet = true;
  command->needsAids = false;  // a refused option must not block the others
  command->RunAndDestroy();
}

Routine SaveOptionsCommand::RunInternal() {
  // Must come before the save, so that the notes reach the file, and before the sends, which look
  // only at the notes.
  ServerOptions::Note(before);
  Settings::Save();  // the device may shut down at any time
  if (!PlayerLogic::CurrentPlayer()) co_return;
  // Stops at the first failure: if the aids fail, the language isn't sent. When needsAids is
  // false, SaveAids returns true even after a refusal.
  hasFailed = !co_await SaveAids() || !co_await SaveLanguage();
  if (!hasFailed) co_await SavePreferences();
}

RoutineOf<bool> SaveOptionsCommand::Tell(Ref<Request> request, std::vector<ServerOptions::Option> options) {
  // Remembers the values at the time of sending, because the player may change them while the
  // request runs.
  const auto told = ServerOptions::Current();
  // Calls the request off once another player, or none, is signed in; the reply would no longer
  // concern the current one.
  const auto isGone = [player = PlayerLogic::CurrentPlayer()] { return PlayerLogic::CurrentPlayer() != player; };
  const bool isSaved = co_await Send(this, request,
                                     {.message = StringTable::GetString("webrequest.saveoptions"),
                                      .showProgress = !isQuiet,
                                      .showFailureMessage = !isQuiet,
                                      .allowCancel = CancelFlags::AfterError,
                                      .isCalledOff = isGone});
  for (const auto option : options) {
    // Language 1 is sent and the player picks 2 before the reply: the values differ, so the note
    // stays and 2 is sent later.
    if (isSaved && ServerOptions::Current()[option] == told[option]) ServerOptions::Forget(option);
  }
  co_return isSaved;
}

RoutineOf<bool> SaveOptionsCommand::SaveAids() {
  const auto player = PlayerLogic::CurrentPlayer();
  if (IsUnsent(ShotPal)) {
    const bool isOn = Options().doraVezEnabled.Get();
    if (co_await Tell(New<SetCountDoraVezShotsRequest>(isOn), {ShotPal})) {
      // The player object changes only after the server has agreed, and to the value that was
      // sent, even if the option has changed since.
      player->countDoraVezShots = isOn;
    } else if (needsAids) {
      co_return false;
    }
  }
  if (IsUnsent(PutterPal)) {
    const bool isOn = Options().ruvizuDidEnabled.Get();
    if (co_await Tell(New<SetCountRuvizuDidPuttsRequest>(isOn), {PutterPal})) {
      player->countRuvizuDidPutts = isOn;
    } else if (needsAids) {
      co_return false;
    }
  }
  co_return true;
}

RoutineOf<bool> SaveOptionsCommand::SaveLanguage() {
  if (!IsUnsent(Language)) co_return true;
  const LanguageId language = PlayerLogic::CurrentPlayer()->prefferedLanguage;
  // Switches before the request, so the client uses the new language even if the server can't be
  // reached.
  LocalizationLogic::SwitchTo(language);
  Settings::Save();
  const auto request = New<SetLanguageRequest>();
  request->languageId = language;
  const bool isSaved = co_await Tell(request, {Language});
  // The client's language has changed in any case.
  if (isQuiet) {
    RefreshExternalStringsCommand::FetchIfMissing(nullptr);
  } else {
    co_await Call(RefreshExternalStringsCommand::Create(this));
  }
  if (isSaved) LocalizationLogic::TrackLanguageBeingSelected();
  co_return isSaved;
}

// A failure doesn't matter to the player: the options are sent again with the next change.
Routine SaveOptionsCommand::SavePreferences() {
  const auto player = PlayerLogic::CurrentPlayer();
  // Read before Tell, which removes the notes on success.
  const bool hasChangedEquipment = IsUnsent(Equipment);
  if (!IsUnsent(Passes) && !hasChangedEquipment) co_return;
  // At most one of the two flags is set, and neither if only the pass options changed.
  player->hasChangedToAdvancedEquipment = hasChangedEquipment && player->customEquipment;
  player->hasChangedToNormalEquipment = hasChangedEquipment && !player->customEquipment;
  const auto request = New<SetPlayerPreferences>();
  request->autoActivateCCPass = player->autoActivateCCPass;
  request->autoAllowCCPassFund = player->autoAllowCCPassFund;
  request->customEquipment = player->customEquipment;
  // One request carries both groups, so success confirms both, even if just one was noted.
  co_await Tell(request, {Passes, Equipment});
}
