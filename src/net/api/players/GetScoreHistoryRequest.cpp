#include "net/api/players/GetScoreHistoryRequest.h"

void GetScoreHistoryRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("numberOfItems", numberOfItems);
}
