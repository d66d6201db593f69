/*
 * Sends the provider's token in the query and turns the reply into a Result. A success also keeps
 * the Jex cookie, while an error is sorted by its API code.
 */
#include "net/api/account/CheckProviderRequest.h"

#include "net/transport/WWWWrapper.h"
#include "net/transport/store/ApiError.h"

void CheckProviderRequest::AddQuery(UriQueryBuilder& query) const {
  query.Add("app", app);
  query.Add("token", token);
  query.AddIfSet("id", id);
  query.AddIfSet("username", username);
}

void CheckProviderRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  result = Result::SUCCESS;
  jexCookie = transfer.GetResponseCookie("Jex");
}
void CheckProviderRequest::ParseErrorResponse(const WWWWrapper&) {
  switch (apiErrorCode) {
    // These codes don't count as failures: "Facebook" gives FACEBOOK_CONNECT, other providers give
    // SUCCESS. This path leaves jexCookie unset.
    case ApiError::User_ProviderJexUserExistsFormat:
    case ApiError::User_ProviderAppRestricted:
      result = provider == "Facebook" ? Result::FACEBOOK_CONNECT : Result::SUCCESS;
      break;
    case ApiError::User_NotFound: result = Result::NO_JEX_ACCOUNT; break;
    default: result = Result::FAILED;
  }
}
