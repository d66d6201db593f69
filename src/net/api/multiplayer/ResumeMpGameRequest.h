/*
 * Resumes an interrupted multiplayer game, chosen by name. The single-player request needs no
 * name, but both replies carry ResumeGameData.
 */
#pragma once
#include "net/records/ResumeGameData.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class ResumeMpGameRequest final : public GameServerRequest<BaseDataResponse<ResumeGameData>> {
 public:
  explicit ResumeMpGameRequest(std::string name) : GameServerRequest("ResumeMpGame"), name(std::move(name)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("Name", name); }

  const std::string name;
};
