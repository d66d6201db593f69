/*
 * Tells the server which language the player uses. Set languageId before sending, or None is sent;
 * the operation and parameter names are in lower case.
 */
#pragma once
#include "core/strings/LanguageId.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class SetLanguageRequest final : public GameServerRequest<> {
 public:
  LanguageId languageId = LanguageId::None;

  SetLanguageRequest() : GameServerRequest("setlanguageid") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("languageid", languageId); }
};
