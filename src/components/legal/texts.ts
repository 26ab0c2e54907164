/**
 * The legal texts. The operator of the service has to supply the real ones. They aren't translated. Each line is a
 * paragraph, or a heading if it starts with "#" (the title), "##" or "###".
 */

export const PRIVACY_OVERLAY = `
# Privacy Policy
This policy explains what data we keep about you, why, and what you can do about it.
## What We Keep
We keep what you enter, such as your email address and your username.
We also keep what you collect, trade, buy and play.
## What We Use It For
We use your data to run the service and to keep your account safe.
We use it to help you when you write to us.
## Who Sees It
Other collectors see your username, your picture, your country and your collection.
## Your Account
These are the steps in which your account comes to hold data.
## 1. Signing Up
You give an email address, a username and a password.
## 2. Signing In
We keep when you last signed in and from which kind of phone.
## 3. Linked Accounts
If you link another account, we keep its name and its picture.
## 4. Purchases
The store of your phone handles the payment and tells us what was bought.
## 5. Messages
Messages to other collectors are kept as long as their conversation.
## 6. Notifications
If you allow notifications, we keep the address of your phone for them.
## How Long We Keep It
We keep your data as long as you have an account.
## How We Protect It
Your data is sent encrypted, and your password is never kept in a readable form.
## Children
The service is not meant for children below the age that the law of their country sets.
## Your Rights
You may ask what data we keep about you, and have it corrected or deleted.
## Changes
When this policy changes, we tell you in the app.
## Contact
Our support answers every question about this policy.
`;

/**
 * Shown by `TermsConditionsOverlay`. The first line has to stay a "#" heading with these words,
 * because `legal.test.tsx` finds the overlay by them. Lines with "•" have no mark that `blockOf`
 * knows, so each is a paragraph with the full margin of 12 above it, and the bullet is part of the
 * text. Don't wrap a long sentence onto a second line: the break would split it into two
 * paragraphs. "###" has no style in the overlay table. This text and `TERMS_SCREEN` are separate
 * strings, so a change to one doesn't reach the other.
 */
export const TERMS_OVERLAY = `
# Terms and Conditions
These terms are between you and the operator of the service. Please read them before you agree.
## 1. The Service
The service lets you collect, trade and play with digital items.
The items exist within the service only.
The service may change, grow or pause.
We tell you of important changes in the app.
## 2. Your Account
You need an account to use the service.
One account belongs to one person.
Keep your password to yourself.
Tell us if somebody else has used your account.
## 3. Items
You may use the items in your account as the service allows.
The pictures on them belong to their makers.
An item may change hands through a trade or a sale.
A completed trade or sale is final.
## 4. Coins and Balance
Coins and the balance serve to pay within the service.
They cannot be paid out.
They cannot be passed on outside the service.
Prices are shown before you pay.
## 5. Purchases
The store of your phone handles every payment.
Its own terms hold for the payment.
What you have bought is added to your account.
Write to us if something is missing.
## 6. Fair Use
Everybody should enjoy the service. Please do not:
• use the account of somebody else
• let programs play or trade for you
• use errors of the service instead of reporting them
• offer items for sale outside the service
• mislead others about what you offer
• insult or threaten anybody
• send advertisements
• send what is forbidden by law
• pretend to work for the operator
• choose a username that hurts others
• collect the data of other users
• disturb the service or its computers
• help others with any of this
We may close an account that is used in these ways.
## 7. Availability
We do our best to keep the service available.
Repairs and updates may interrupt it.
A bad connection may keep answers from reaching you.
Check your account before you repeat an order.
We are not liable for interruptions that we have not caused.
## 8. Ending
You may stop using the service at any time.
Our support deletes your account when you ask for it.
Items and coins are lost with the account.
We may end the service after telling you in good time.
## 9. General
If one of these terms does not hold, the others still do.
The law of the operator's country applies.
Your rights as a consumer stay as they are.
We may change these terms and will tell you in the app.
Our support answers every question about them.
`;

/**
 * Shown by `PrivacyPolicy`. It starts without a "#" line, as the title is in the top bar and
 * `LegalText` has an empty style for one on screens. "### What You Give Us" becomes a subsubtitle
 * of size 14, below the "##" headings of size 18. "## Where It Is Stored" has no number but is the
 * same kind of heading as "## 9. STORAGE". The capitals are typed in the text, since the styles
 * don't change case. Section numbers are typed too, so adding a section means renumbering the
 * later ones by hand. Avoid backticks and "${" in the text, as they have a meaning in a template
 * string.
 */
export const PRIVACY_SCREEN = `
This policy explains how the operator of the service handles your data.
It covers the app and the web pages that the app opens.
It does not cover pages run by others.
Please read it before you use the service.
## 1. WHAT WE COLLECT
We collect only what the service needs.
### What You Give Us
You give us your email address and a username.
You may add a picture and your country.
### What the Service Records
The service records what you collect, trade and buy.
It records the results of your matches.
It records errors, so that we can fix them.
## 2. WHERE IT COMES FROM
Most data comes from you.
Some comes from others:
■ the store of your phone
■ accounts that you link
■ collectors who trade with you
■ collectors who have invited you
## 3. WHAT YOUR PHONE TELLS US
Your phone tells us its kind and its language.
It tells us the version of the app.
We ask before the app uses the camera or your pictures.
You can take that permission back in the phone's settings.
## 4. WHAT WE USE IT FOR
We use your data for these purposes only:
■ to run your account
■ to show your collection
■ to carry out trades and sales
■ to play matches and keep their results
■ to send the notifications that you allow
■ to answer your questions
■ to find and stop misuse
We do not sell your data.
## 5. WHAT OTHERS SEE
Other collectors see your username and your picture.
They see your country and your collection.
They see your place on the leaderboards.
They never see your email address.
## 6. WHO WORKS FOR US
Others help us to run the service.
They get only the data that their work needs.
They may not use it for anything else.
They must protect it as we do.
## 7. PAYMENTS
The store of your phone handles every payment.
We learn what was bought, and when.
We never learn the number of your card.
We keep receipts as long as the law asks for it.
## 8. PROTECTION
Your data is sent encrypted.
Your password is kept in a form that nobody can read.
You can protect your account with a second factor.
Tell us if you think that somebody else has used it.
## 9. STORAGE
Your data is kept as long as you have an account.
After that we keep only:
■ receipts
■ records of misuse
Both are deleted when the law no longer asks for them.
## Where It Is Stored
Your data is stored on computers of the operator.
Copies are kept for emergencies.
They are deleted after some time.
## 10. YOUR CHOICES
You can change your user data in the app.
You can switch notifications off.
You can change your password at any time.
You can stop receiving our news at any time.
## 11. YOUR RIGHTS
You may ask what data we keep about you.
You may have it corrected.
You may have it deleted.
You may complain to the authority of your country.
## 12. CHILDREN
The service is not meant for young children.
The law of your country says from which age you may use it.
Parents may ask us to delete the account of their child.
## For Parents
Purchases can be limited in the phone's settings.
Talk with your child about trades with strangers.
Our support helps you with both.
## 13. CHANGES AND CONTACT
This policy may change with the service.
We tell you of changes in the app.
The latest version is always the one that holds.
Earlier versions are available on request.
Write to our support if you have a question.
Please write from the address of your account.
We answer as soon as we can.
`;

/**
 * Shown by `TermsAndConditions`. Only the "#" marks are parsed, so "1.1", "(a)" and "●" are
 * ordinary characters at the start of paragraphs: "1.1 By using the service you agree to these
 * terms." is shown exactly as written, without indentation. A clause added in the middle of a
 * section needs the following numbers changed by hand. The text begins with a heading, so its
 * margin of 15 adds to the top padding of the page: 16 + 15 = 31, or 36 + 15 = 51 on phones with a
 * home indicator.
 */
export const TERMS_SCREEN = `
## 1. THE AGREEMENT
This agreement is between you and the operator of the service.
1.1 By using the service you agree to these terms.
1.2 If you do not agree, please do not use it.
1.3 You must be old enough to make this agreement.
1.4 Otherwise your parents must agree for you.
Our privacy policy belongs to this agreement.
## 2. YOUR ACCOUNT
An account is free.
2.1 You are responsible for what is done with your account.
2.2 With your account you may not:
● break the law
● use a false identity
● use the account of somebody else
● share your password
● sell or rent your account
● have more than one account
● let programs act for you
● change the app
● take the app apart
● read data that is not meant for you
● disturb the service
● get around its limits
● use errors to your advantage
● keep errors secret from us
● buy items outside the service
● sell items outside the service
● mislead others in a trade
● arrange the result of a match
● insult others
● threaten others
● spread private data of others
● send advertisements
● send harmful files or links
● pretend to work for us
● choose an offensive username
● use an offensive picture
● help others with any of this
2.3 We may block an account that is used in these ways.
2.4 You may ask us for the reason.
Our support also helps if you cannot sign in.
## 3. ITEMS
Items are cards, stickers and packs.
3.1 They exist within the service only.
3.2 You may use them as the service allows.
3.3 Their pictures belong to their makers.
Each item shows how rare it is.
## 4. COINS AND BALANCE
Coins and the balance serve to pay within the service.
4.1 They have no value outside it.
4.2 They cannot be paid out.
4.3 They bear no interest.
4.4 We may correct amounts that were added by mistake.
Every change is listed among your transactions.
## 5. PURCHASES
The store of your phone handles every payment.
5.1 The price is shown before you pay.
5.2 What you have bought is added to your account at once.
5.3 The store decides about refunds.
Write to us if something is missing.
## 6. TRADES AND SALES
Collectors trade with each other, not with us.
6.1 An offer stands until it is answered or withdrawn.
6.2 An accepted offer is final.
6.3 We may keep a share of a sale, which is shown before.
Look at what you give and what you get before you accept.
## 7. GAMES AND PRIZES
The service offers matches, quests and other ways to win items.
7.1 Their rules are shown in the app.
7.2 Prizes are added to your account.
7.3 They cannot be exchanged for money.
7.4 You lose a prize if you have won it by:
● false statements
● several accounts
● programs
● arranged results
● errors of the service
## 8. AVAILABILITY
We do our best to keep the service available.
8.1 Updates and repairs may interrupt it.
8.2 Parts of it may change or end.
8.3 We tell you of important changes in good time.
8.4 Older phones may no longer be supported.
## 9. LIABILITY
This section tells what we answer for.
9.1 We answer for damage that we cause on purpose or by gross neglect.
9.2 We answer for nothing that others have caused.
9.3 Your rights as a consumer stay as they are.
9.4 We do not answer for losses through:
(a) a password that you have shared
(b) a phone that was lost or stolen
(c) a bad connection
(d) trades that you regret
(e) deals outside the service
(f) events that nobody can prevent
## 10. GENERAL
These last terms hold for the whole agreement.
10.1 You may end this agreement at any time.
10.2 To do so, ask our support to delete your account.
10.3 We may end it for an important reason.
10.4 Items and coins are lost with the account.
10.5 We may change these terms.
10.6 We tell you of changes in the app.
10.7 If you go on using the service, you agree to them.
10.8 If one term does not hold, the others still do.
10.9 The law of the operator's country applies.
10.10 The English text of these terms is the one that counts.
## CONTACT
Our support is there for your questions.
You can find it in the app’s menu.
Please write from the address of your account.
We answer as soon as we can.
`;
