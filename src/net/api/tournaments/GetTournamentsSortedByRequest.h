/*
 * Asks the router for tournaments by status, sorted by one of their dates. The user and the number
 * of items are fixed at construction; everything else has a default and may be changed before
 * sending.
 */
#pragma once
#include "net/records/CallRouterEnums.h"
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetTournamentsSortedByRequest final : public RouterRequest<TournamentExpandedResult> {
 public:
  NESTED_ENUM(Status, Future, Active, Past, All)
  NESTED_ENUM(SortDate, Start, End, EnterOpen, EnterClose)

  Status status = Status::Past;
  /* Together with the defaults around it, this lists past tournaments by end date in descending
     order. */
  SortDate sortDate = SortDate::End;
  bool ascending = false;
  DateRangeFilter dateRangeFilter = DateRangeFilter::None;
  bool onlyEnteredTournaments = false;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;

  GetTournamentsSortedByRequest(std::int32_t csUserId, std::int32_t numberOfItems)
      : RouterRequest("GetTournamentsSortedBy"), csUserId(csUserId), numberOfItems(numberOfItems) {}

 private:
  void AddFields(FormFields& form) const override;
  void OnResponse() override;

  const std::int32_t csUserId, numberOfItems;
};
