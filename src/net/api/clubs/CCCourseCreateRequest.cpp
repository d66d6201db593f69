/*
 * Sends a new course as its name and one text of hole ids.
 */
#include "net/api/clubs/CCCourseCreateRequest.h"

#include "net/transport/FormFields.h"

void CCCourseCreateRequest::AddFields(FormFields& form) const {
  form.Add("name", name);
  form.Add("holes", holes);
}
