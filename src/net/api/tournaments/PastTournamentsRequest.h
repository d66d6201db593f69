/*
 * Holds the criteria and the form shared by queries for past tournaments. A derived class supplies
 * the router method and the result type, and may filter the answer itself.
 */
#pragma once
#include "net/records/CallRouterEnums.h"
#include "net/transport/FormFields.h"
#include "net/transport/RequestHelper.h"
#include "net/transport/router/CallRouterRequest.h"

// The base of requests for past tournaments on this client's platform.
template <class Result>
class PastTournamentsRequest : public RouterRequest<Result> {
 protected:
  // Protected, so the class serves only as a base. The method string selects the router call.
  PastTournamentsRequest(std::string method, std::int32_t csUserId, DateRangeFilter dateRange, bool onlyPlayerEntered)
      : RouterRequest<Result>(std::move(method)),
        csUserId(csUserId),
        dateRange(dateRange),
        onlyPlayerEntered(onlyPlayerEntered) {}

 private:
  // Private yet virtual: the transport still reaches it through the base class, while derived
  // classes can't call it.
  void AddFields(FormFields& form) const override {
    form.Add("csUserId", csUserId);
    form.Add("onlyPlayerEntered", onlyPlayerEntered);
    form.Add("dateRange", dateRange);
    form.Add("platformId", RequestHelper::ClientPlatform());
  }

  const std::int32_t csUserId;
  const DateRangeFilter dateRange;
  const bool onlyPlayerEntered;
};
