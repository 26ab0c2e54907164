/**
 * Acts as a captcha script whose answer the tester picks by hand. The script defines
 * `window.hcaptcha`, then calls the global function that the `onload` parameter of its own URL
 * names, so the page must define that function first. `render` only remembers the element and the
 * settings, and `execute` needs both to show the dialog. The clicked button's `data-outcome` is
 * the key of a callback in the settings: "Fail" calls `error-callback`. A click that leads to no
 * callback leaves the dialog open; otherwise it is emptied and the callback gets 'solved',
 * whichever button it was.
 */
const CHALLENGE = `<style>
  main { box-sizing: border-box; width: min(320px, 90vw); padding: 22px; border-radius: 14px; background: #fff;
    color: #23263a; font: 15px/1.45 system-ui, sans-serif; box-shadow: 0 18px 50px #0008; }
  h1 { margin: 0 0 4px; font-size: 18px; } p { margin: 0 0 18px; color: #65697b; font-size: 13px; }
  button { font: inherit; cursor: pointer; border-radius: 10px; }
  .answer { display: flex; align-items: center; gap: 12px; width: 100%; padding: 14px; font-weight: 600;
    color: inherit; text-align: left; border: 1px solid #cfd2e0; background: #f7f8fc; }
  .answer::before { content: ''; box-sizing: border-box; width: 26px; height: 26px; border: 2px solid #8f94b2;
    border-radius: 6px; background: #fff; }
  .answer:active::before { background: #0baaaa; border-color: #0baaaa; }
  nav { display: flex; gap: 8px; margin-top: 12px; }
  nav button { flex: 1; padding: 9px 0; border: 0; color: #65697b; background: #eceef5; font-size: 13px; }
</style>
<main>
  <h1>Are you human?</h1>
  <p>This replaces the real captcha. Any answer works.</p>
  <button class="answer" data-outcome="callback">I am human</button>
  <nav>
    <button data-outcome="error-callback">Fail</button>
    <button data-outcome="expired-callback">Expire</button>
    <button data-outcome="close-callback">Close</button>
  </nav>
</main>`;

/** Replaces hCaptcha's script. */
export const CAPTCHA_SCRIPT = `(function () {
  var place, settings;
  window.hcaptcha = {
    render: function (id, given) {
      place = document.getElementById(id);
      settings = given;
      return id;
    },
    execute: function () {
      place.innerHTML = ${JSON.stringify(CHALLENGE)};
      place.onclick = function (event) {
        var outcome = settings[event.target.dataset.outcome];
        if (!outcome) return;
        place.innerHTML = '';
        outcome('solved');
      };
    },
  };
  window[new URL(document.currentScript.src).searchParams.get('onload')]();
})();`;
