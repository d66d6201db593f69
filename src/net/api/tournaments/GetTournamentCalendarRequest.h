/*
 * Asks the router for a number of tournaments of one type. The constructor fixes the main
 * criteria, while the swing device can still be changed until the request is sent.
 */
#pragma once
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetTournamentCalendarRequest final : public RouterRequest<TournamentExpandedResult> {
 public:
  /* Goes into the form even when it is left at None. */
  SwingDeviceType swingDeviceType = SwingDeviceType::None;

  GetTournamentCalendarRequest(TournamentType type, std::int32_t csUserId, std::int32_t numberOfItems)
      : RouterRequest("GetTournamentCalendar"), type(type), csUserId(csUserId), numberOfItems(numberOfItems) {}

 private:
  void AddFields(FormFields& form) const override;
  void OnResponse() override;

  const TournamentType type;
  const std::int32_t csUserId, numberOfItems;
};
