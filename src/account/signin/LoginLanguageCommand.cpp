/*
 * Steps through the languages at each press and later stores the choice for the signed-in player.
 * RunInternal() loops without an exit of its own; SetNewLanguage() applies the next language and
 * needs the panel created there. SaveLanguage() hands a real change to Save(), and both need a
 * current player.
 */
#include "account/signin/LoginLanguageCommand.h"

#include "account/signin/LoginLanguagePanel.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/RefreshExternalStringsCommand.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/transport/Send.h"
#include "options/ServerOptions.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

Ref<LoginLanguageCommand> LoginLanguageCommand::Create(BaseCommand* parent, LanguageId startingLanguage) {
  const auto command = TypedBaseCommand::Create(parent);
  command->startingLanguage = startingLanguage;
  // An id without a definition leaves the selection at its default, English.
  if (LocalizationLogic::GetLanguageDefById(startingLanguage)) command->currentSelectedLanguageId = startingLanguage;
  return command;
}

Routine LoginLanguageCommand::RunInternal() {
  languagePanel = OwnPanel(this, CreateLoginLanguagePanel());
  UpdateLanguage();
  const auto clicks = languagePanel->CreateClickListener();
  for (;;) {
    co_await clicks;
    clicks->Pop();
    SetNewLanguage();
    co_await RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand>(this));
  }
}

void LoginLanguageCommand::SetNewLanguage() {
  const auto languages = LocalizationLogic::AllLanguages();
  const auto current = std::find(languages.begin(), languages.end(), currentSelectedLanguageId);
  if (languages.empty()) return;
  // Wraps around: after the last language, or with a selection that isn't listed, the first one
  // follows. With A, B, C, the order from B is C, then A.
  const bool isLast = current == languages.end() || current + 1 == languages.end();
  currentSelectedLanguageId = isLast ? languages.front() : *(current + 1);
  LocalizationLogic::SwitchTo(currentSelectedLanguageId);
  UpdateLanguage();
}

void LoginLanguageCommand::UpdateLanguage() {
  LocalizationLogic::SetStringTable(currentSelectedLanguageId);
  const auto* language = LocalizationLogic::GetLanguageDefById(currentSelectedLanguageId);
  if (language) languagePanel->UpdateLanguage(*language);
}

Routine LoginLanguageCommand::SaveLanguage() {
  const LanguageId chosen = currentSelectedLanguageId;
  // With isNews set, an unchanged choice goes on to the next check, which still skips it if the
  // player's record has that language.
  if (chosen == startingLanguage && !isNews) co_return;
  if (chosen == PlayerLogic::CurrentPlayer()->prefferedLanguage) co_return;
  co_await Save(Ref<BaseCommand>(Parent()), chosen);  // this command may be suspended, which would hide the progress
}
Routine LoginLanguageCommand::Save(Ref<BaseCommand> parent, LanguageId language) {
  // Has to be read before the assignment, since Note() gets this earlier state after it.
  const auto before = ServerOptions::Known();
  PlayerLogic::CurrentPlayer()->prefferedLanguage = language;
  ServerOptions::Note(before);
  LocalizationLogic::SwitchTo(language);
  const auto request = New<SetLanguageRequest>();
  request->languageId = language;
  // After a failed request Forget() is skipped, yet the new language stays in use here.
  if (co_await Send(parent, request, StringTable::GetString("webrequest.saveoptions"))) {
    ServerOptions::Forget(ServerOptions::Language);
  }
  LocalizationLogic::TrackLanguageBeingSet();
}
